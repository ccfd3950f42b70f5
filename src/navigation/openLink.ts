import { clock } from '../platform/clock';
import type { CampaignAttribution } from '../telemetry/logCampaignDetailsFromPath';
import { openUniversalLink } from '../telemetry/openUniversalLink';
import { timings } from '../ui/timings';
import { navigationRef } from './navigationRef';
import { findActiveTabStack } from './openInTab';
import { findOpenScreen } from './openScreens';
import { ERoute } from './routes';

/** After that, a customer is busy with what is on the screen: sooner in the checkout, where cards are typed. */
const getPatience = () =>
  (findOpenScreen(ERoute.START_CHECKOUT) ?? findOpenScreen(ERoute.START_CHECKOUT_MODAL))
    ? timings.time3000
    : timings.time10000;

/**
 * What this returns says whether the customer still waits for a link: in the same place as when it came,
 * and not for long. Who starts the app with it, or answers the first questions, begins to wait when the
 * shop is on the screen.
 */
const beginToWait = (): (() => boolean) => {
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
  return () => !start || (placeNow() === start.place && clock.now() - start.time < getPatience());
};

/**
 * Opens a link from outside, also one that has to be resolved first. Answered too late it opens nothing:
 * the customer may be paying by then.
 */
export const openLink = (link: string, campaign?: CampaignAttribution): void =>
  void openUniversalLink(link, campaign, beginToWait());
