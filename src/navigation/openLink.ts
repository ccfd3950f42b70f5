import { clock } from '../platform/clock';
import type { CampaignAttribution } from '../telemetry/logCampaignDetailsFromPath';
import { openUniversalLink } from '../telemetry/openUniversalLink';
import { timings } from '../ui/timings';
import { navigationRef } from './navigationRef';
import { findActiveTabStack } from './openInTab';
import { findOpenScreen } from './openScreens';
import { ERoute } from './routes';

/**
 * How long a link may take until it opens. Shorter in the checkout, where customers type their card details.
 */
const getTimeout = () =>
  (findOpenScreen(ERoute.START_CHECKOUT) ?? findOpenScreen(ERoute.START_CHECKOUT_MODAL))
    ? timings.time3000
    : timings.time10000;

/**
 * Returns a function that says whether a link may still open. Once the tabs are open, the time is limited,
 * and the customer must stay on the same screen.
 */
const trackWaitingCustomer = (): (() => boolean) => {
  let start: { place?: string; time: number } | undefined;
  let stops: (() => void)[] = [];
  const placeNow = () => navigationRef.getCurrentRoute()?.key;
  const begin = () => {
    if (!navigationRef.isReady() || !findActiveTabStack()) return;
    start = { place: placeNow(), time: clock.now() };
    stops.forEach((stop) => stop());
  };
  begin();
  if (!start) {
    stops = [navigationRef.addListener('ready', begin), navigationRef.addListener('state', begin)];
  }
  return () => !start || (placeNow() === start.place && clock.now() - start.time < getTimeout());
};

/**
 * Opens a link from outside. A click link has to be resolved first, and is dropped if that takes too long.
 */
export const openLink = (link: string, campaign?: CampaignAttribution): void =>
  void openUniversalLink(link, campaign, trackWaitingCustomer());
