import {
  findFocusedRoute,
  getStateFromPath,
  type LinkingOptions,
  type ParamListBase,
  type PathConfig,
  type PathConfigMap,
} from '@react-navigation/native';

import { ELogsPhase } from '../../base/logs/logNames';
import { logDDInfo } from '../../base/logs/logs';
import { maskText } from '../../base/logs/masking';
import { linkableFilterTypes } from '../../data/catalogue/filterTypeInfo';
import { mapGenderStringToENGender } from '../../data/products/genders';
import { isPaymentUnread } from '../../features/checkout/startedPayments';
import { openUrl } from '../../platform/openUrl';
import { isPaymentRedirect } from '../../platform/paymentRedirects';
import { isBrazeLinkOrPath, isPartnerizeLinkOrPath } from '../../telemetry/clickLinks';
import { logCampaignDetailsFromPath } from '../../telemetry/logCampaignDetailsFromPath';
import { consumeResolvedLink } from '../../telemetry/openUniversalLink';
import { PARTNERIZE_PREFIX, WEB_ORIGIN } from '../../telemetry/webHosts';
import { openLink } from '../openLink';
import type { RootStackParams } from '../routeParams';
import { DEEPLINK_SCHEMA, ERoute } from '../routes';
import { incomingLinks } from './incomingLinks';
import { pickAllowedParams } from './linkQuery';
import { type LinkedRoute, rewritePath } from './matchPaths';

export type Linking = LinkingOptions<RootStackParams>;

const WEB_DOMAIN = WEB_ORIGIN.replace(/^https?:\/\/(?:www\.)?/, '');

const PREFIXES = [
  `${DEEPLINK_SCHEMA}://`,
  ...[WEB_DOMAIN, `www.${WEB_DOMAIN}`, `test.${WEB_DOMAIN}`].flatMap((host) => [
    `http://${host}`,
    `https://${host}`,
  ]),
  PARTNERIZE_PREFIX,
  // With these two, a link may have any host. The host becomes `:domain` in the paths below.
  'http://',
  'https://',
];

const CHECKOUT_PATH = ':domain?/:localization/checkout/:method?';

const splitList = (text: string) => text.split(',');

const paths: Readonly<Record<LinkedRoute, PathConfig<ParamListBase>>> = {
  [ERoute.BAG]: { path: ':domain?/:localization/shopping-bag' },
  [ERoute.START_CHECKOUT]: { path: CHECKOUT_PATH },
  [ERoute.DRAFT_ORDER_CHECKOUT_SCREEN]: { path: CHECKOUT_PATH },
  [ERoute.PRODUCT_LISTING]: {
    path: ':domain?/:localization/:gender/products',
    parse: {
      gender: (department: string) => mapGenderStringToENGender[department],
      // With a new timestamp, the listing applies the link's sort even if an earlier link had the same one.
      sort: (attribute: string) => ({ attribute, timestamp: Date.now() }),
      ...Object.fromEntries(linkableFilterTypes.map((kind) => [kind, splitList])),
    },
  },
  [ERoute.PRODUCT_DETAIL]: { path: ':domain?/:localization/:gender/product/:brand/:id' },
  [ERoute.ORDER_HISTORY]: { path: ':domain?/:localization/order-history' },
  [ERoute.WISHLIST_LANDING]: { path: ':domain?/:localization/wishlist' },
  [ERoute.LOGIN_REGISTER]: { path: ':domain?/:localization/account/:action/:token?' },
};

/** To let links open another screen, first add that screen to `matchPaths.ts`. */
const pathsTo = (...routes: LinkedRoute[]) =>
  Object.fromEntries(routes.map((route) => [route, paths[route]]));

/** Maps each navigator to the screens that a link can open in it. */
const pathsOf = (isRootCheckout: boolean): PathConfigMap<RootStackParams> => ({
  [ERoute.BAG_CHECKOUT]: {
    screens: isRootCheckout
      ? pathsTo(ERoute.BAG)
      : pathsTo(ERoute.BAG, ERoute.DRAFT_ORDER_CHECKOUT_SCREEN),
  },
  ...(isRootCheckout && pathsTo(ERoute.START_CHECKOUT)),
  [ERoute.TABS]: {
    screens: {
      [ERoute.TAB_SHOP]: {
        initialRouteName: ERoute.PRODUCT_LISTING,
        screens: pathsTo(ERoute.PRODUCT_LISTING, ERoute.PRODUCT_DETAIL),
      },
      [ERoute.TAB_PROFILE]: {
        initialRouteName: ERoute.PROFILE,
        screens: pathsTo(ERoute.ORDER_HISTORY, ERoute.WISHLIST_LANDING),
      },
    },
  },
  ...pathsTo(ERoute.LOGIN_REGISTER),
});

/** Converts a path of the website to the format that `paths` describes. */
const toAppPath = (path: string): string => {
  const rewritten = rewritePath(path);
  if (rewritten === undefined) {
    logDDInfo('deeplink_unmatched_path', {
      phase: ELogsPhase.DEEPLINK,
      extra: { path: maskText(path) },
    });
  }
  return rewritten ?? path;
};

/** `getStateFromPath` throws if a path is badly encoded, such as "/%zz". */
const readPath: typeof getStateFromPath = (path, options) => {
  try {
    return getStateFromPath(path, options);
  } catch {
    return undefined;
  }
};

/**
 * The navigation state that a link opens; `undefined` if the link leads nowhere. Click links are left to
 * `openLink`, which resolves them first.
 */
export const handleGetStateFromPath: NonNullable<Linking['getStateFromPath']> = (path, options) => {
  const isRecorded = consumeResolvedLink(path);
  if (isPartnerizeLinkOrPath(path) || isBrazeLinkOrPath(path)) {
    openLink(path);
    return undefined;
  }
  // The campaign counts even if the app doesn't have the linked page.
  if (!isRecorded) void logCampaignDetailsFromPath(path);
  const [appPath = '', ...queryParts] = toAppPath(path.replace(/#.*$/, '')).split('?');
  const state = readPath(appPath, options);
  const route = state && findFocusedRoute(state);
  const query = route && pickAllowedParams(queryParts.join('?'), route.name);
  return query ? readPath(`${appPath}?${query}`, options) : state;
};

/** The part of a URL behind its prefix; `undefined` if the app can't open the link. */
export const pathOfUrl = (url: string): string | undefined => {
  const prefix = PREFIXES.find(
    (candidate) =>
      url.startsWith(candidate) &&
      // The prefix "https://korvel.example" must not match "https://korvel.example.org".
      (candidate.endsWith('/') || /^(?:[/?#]|$)/.test(url.slice(candidate.length))),
  );
  return prefix && url.slice(prefix.length);
};

export const getLinking = (isRootCheckout = false): Linking => ({
  prefixes: PREFIXES,
  config: { initialRouteName: ERoute.TABS, screens: pathsOf(isRootCheckout) },
  async getInitialURL() {
    const link = await openUrl.initialLink();
    if (!link || !isPaymentRedirect(link)) return link;
    // The app was closed during a payment, and is now opened by the payment's return link. If the customer
    // still has to read about a payment, the bag shows a message.
    return (await isPaymentUnread()) ? `${WEB_ORIGIN}/en-ca/shopping-bag` : null;
  },
  getStateFromPath: handleGetStateFromPath,
  subscribe: incomingLinks.read,
});
