import { EOrderHistoryTab } from '../orderEnumerations';

/** The tab that a link names, in whatever case; any other value names none. */
export const tabOfLink = (tab: string | undefined): EOrderHistoryTab | undefined => {
  switch (tab?.toUpperCase()) {
    case EOrderHistoryTab[EOrderHistoryTab.ORDERS]:
      return EOrderHistoryTab.ORDERS;
    case EOrderHistoryTab[EOrderHistoryTab.RETURNS]:
      return EOrderHistoryTab.RETURNS;
    default:
      return undefined;
  }
};

/** The link to the history on that tab, for after the login. Nothing else of the first link is handed on. */
export const linkToTab = (tab: EOrderHistoryTab | undefined): string =>
  `order-history?tab=${tab === undefined ? '' : EOrderHistoryTab[tab].toLowerCase()}`;
