import { findFocusedRoute } from '@react-navigation/native';
import { waitFor } from '@testing-library/react-native/pure';

import { answerNext } from '../../platform/fake.web';
import { keyValueStore } from '../../platform/keyValueStore';
import { record } from '../../platform/record';
import { BRAZE_LINK_PREFIX, PARTNERIZE_PREFIX } from '../../telemetry/webHosts';
import { ERoute } from '../routes';
import { incomingLinks } from './incomingLinks';
import { getLinking, handleGetStateFromPath, pathOfUrl } from './linking';
import { websitePaths } from './matchPaths';

const open = (path: string, isRootCheckout = false) =>
  handleGetStateFromPath(path, getLinking(isRootCheckout).config);

const focused = (path: string, isRootCheckout = false) => {
  const state = open(path, isRootCheckout);
  const route = state && findFocusedRoute(state);
  return route && [route.name, route.params];
};

const en = { localization: 'en-ca' };
const fr = { localization: 'fr-ca' };
const LISTING = ERoute.PRODUCT_LISTING;
const PRODUCT = ERoute.PRODUCT_DETAIL;
const LOGIN = ERoute.LOGIN_REGISTER;

test.each<[string, string, object]>([
  [
    '/en-ca/men/product/acme/blue-shirt/4711',
    PRODUCT,
    { ...en, gender: 'men', brand: 'acme', id: '4711' },
  ],
  [
    '/fr-ca/hommes/produit/acme/chemise/bleue/4711/?x=1',
    PRODUCT,
    { ...fr, gender: 'hommes', brand: 'acme', id: '4711' },
  ],
  ['/en-ca/men/sale', LISTING, { ...en, gender: 'men', sale: '1' }],
  [
    '/fr-ca/divers/soldes/?sizes=s,m',
    LISTING,
    { ...fr, gender: 'everything-else', sale: '1', sizes: ['s', 'm'] },
  ],
  [
    '/en-ca/women/sale/shoes',
    LISTING,
    { ...en, gender: 'women', sale: '1', categories: ['shoes'] },
  ],
  [
    '/fr-ca/femmes/soldes/designers/acme/robes?x=1',
    LISTING,
    { ...fr, gender: 'women', sale: '1', brands: ['acme'], categories: ['robes'] },
  ],
  [
    '/en-ca/men/sale/designers/acme?colors=red',
    LISTING,
    { ...en, gender: 'men', sale: '1', brands: ['acme'], colors: ['red'] },
  ],
  [
    '/en-ca/men/designers/acme/coats',
    LISTING,
    { ...en, gender: 'men', brands: ['acme'], categories: ['coats'] },
  ],
  [
    '/fr-ca/hommes/designers/acme/?q=laine',
    LISTING,
    { ...fr, gender: 'men', brands: ['acme'], q: 'laine' },
  ],
  [
    '/en-ca/everything-else/candles?private-sale=1',
    LISTING,
    { ...en, gender: 'everything-else', categories: ['candles'], 'private-sale': '1' },
  ],
  ['/ca/men', LISTING, { localization: 'ca', gender: 'men' }],
  ['/fr-ca/compte/mes-favoris', ERoute.WISHLIST_LANDING, fr],
  ['/en-ca/account/order-history?tab=returns', ERoute.ORDER_HISTORY, { ...en, tab: 'returns' }],
  ['/fr-ca/compte/historique-des-commandes', ERoute.ORDER_HISTORY, fr],
  [
    '/fr-ca/compte/reinitialiser-mot-de-passe/t1',
    LOGIN,
    { ...fr, action: 'reset-password', token: 't1' },
  ],
  [
    '/en-ca/account/login?login_redirect=men&type=ps',
    LOGIN,
    { ...en, action: 'login', login_redirect: 'men', type: 'ps' },
  ],
  ['/en-ca/panier?utm_source=mail', ERoute.BAG, en],
  // The app's own path format, which links from older versions of the app use.
  [
    '/en-ca/men/products?brands=a,b&brands=c',
    LISTING,
    { ...en, gender: 'men', brands: ['a', 'b', 'c'] },
  ],
  [
    '/en-ca/men/product/acme/4711?id=1',
    PRODUCT,
    { ...en, gender: 'men', brand: 'acme', id: '4711' },
  ],
  [
    'www.korvel.example/en-ca/men/sale',
    LISTING,
    { ...en, domain: 'www.korvel.example', gender: 'men', sale: '1' },
  ],
  // Parameters that only the app's own screens may set are ignored.
  ['/en-ca/account/login?onLoginRegisterSuccess=x&banner=Hello', LOGIN, { ...en, action: 'login' }],
  ['/en-ca/men/products?filters=x&nested=1', LISTING, { ...en, gender: 'men' }],
  [
    '/en-ca/checkout/card?cartToken=stolen',
    ERoute.DRAFT_ORDER_CHECKOUT_SCREEN,
    { ...en, method: 'card' },
  ],
])('%s opens %s', (path, name, params) => {
  expect(focused(path)).toEqual([name, params]);
});

test.each(
  Object.entries(websitePaths).flatMap(([route, rules]) =>
    rules.map(({ regex, pathReplace }) => [pathReplace, route, regex.source] as const),
  ),
)('a path of the website that becomes %s opens %s', (pathReplace, route, source) => {
  const start = source.includes('hommes') ? '/en-ca/men' : '/en-ca';
  const path = pathReplace.replace('$1', start).replace(/\$\d/g, '1');
  expect(focused(path)?.[0]).toBe(route);
});

test('an unknown department in a link is ignored', () => {
  expect(focused('/en-ca/constructor/products')).toEqual([LISTING, { ...en, gender: undefined }]);
});

test('a link opens the checkout in the stack that the feature flag chooses', () => {
  expect(open('/en-ca/checkout', true)?.routes.map(({ name }) => name)).toEqual([
    ERoute.TABS,
    ERoute.START_CHECKOUT,
  ]);
  expect(open('/en-ca/checkout')?.routes.map(({ name }) => name)).toEqual([
    ERoute.TABS,
    ERoute.BAG_CHECKOUT,
  ]);
});

test('the way back from a linked product leads to the listing', () => {
  const shop = open('/en-ca/men/product/acme/4711')?.routes[0]?.state?.routes[0];
  expect(shop?.name).toBe(ERoute.TAB_SHOP);
  expect(shop?.state?.routes).toMatchObject([{ name: LISTING }, { name: PRODUCT }]);
  expect(shop?.state?.routes[0]?.params).toBeUndefined();
});

test('a second link with the same sort has a new timestamp', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValueOnce(1).mockReturnValueOnce(2);
  const sorts = [1, 2].map(() => focused('/en-ca/men?sort=price-asc')?.[1]);
  expect(sorts).toMatchObject([
    { sort: { attribute: 'price-asc', timestamp: 1 } },
    { sort: { attribute: 'price-asc', timestamp: 2 } },
  ]);
  now.mockRestore();
});

test.each(['/', '/en-ca/unknown/deep/path', '/en-ca/men/product/acme/%zz/1%', ''])(
  'a link to "%s" is ignored without an error',
  (path) => {
    expect(open(path)).toBeUndefined();
  },
);

test.each([
  ['korvel://www.korvel.example/en-ca', 'www.korvel.example/en-ca'],
  ['korvel:///en-ca/men', '/en-ca/men'],
  ['https://www.korvel.example/en-ca?x=1', '/en-ca?x=1'],
  ['http://korvel.example/en-ca', '/en-ca'],
  ['https://korvel.example.org/en-ca/men', 'korvel.example.org/en-ca/men'],
  ['mailto:someone@korvel.example', undefined],
])('%s has the path %s', (url, path) => {
  expect(pathOfUrl(url)).toBe(path);
});

test('campaigns are reported, but the token of a reset link is not logged', async () => {
  record.clear();
  open('/en-ca/men/products?utm_source=mail');
  open('/en-ca/men?utm_source=letter');
  open('/en-ca/account/other?token=secret');
  await Promise.resolve();
  expect(record.of('firebaseAnalytics.logCampaignDetails')).toMatchObject([
    [{ source: 'mail', medium: 'N/A', campaign: 'N/A' }],
    [{ source: 'letter' }],
  ]);
  const logs = record.of('monitoring.log');
  expect(logs).toMatchObject([['info', 'deeplink_unmatched_path', { phase: 'deeplink' }]]);
  expect(JSON.stringify(logs)).not.toContain('secret');
});

const SITE = 'https://www.korvel.example';
const destination = `${SITE}/en-ca/men?utm_source=letter&clickref=c1`;
const mailClick = `${BRAZE_LINK_PREFIX}/ls/click?upn=1`;
const affiliateClick = `${PARTNERIZE_PREFIX}/click/camref:1/destination:${destination}`;

/** Opens a link from outside, and the links that the app then sends to itself. */
const follow = (url: string) => {
  const path = pathOfUrl(url);
  if (path !== undefined) open(path);
};

test.each<[string, string, readonly string[]]>([
  ['a web link', destination, []],
  ['a link to a page that only the website has', destination.replace('/men', ''), []],
  ['a link in an e-mail', mailClick, [destination]],
  ['an affiliate link', affiliateClick, []],
  ['a link in an e-mail that leads to an affiliate link', mailClick, [affiliateClick]],
  [
    'a link in an e-mail that leads into the app',
    mailClick,
    [destination.replace('https', 'korvel')],
  ],
])(
  '%s is recorded once for each time that the customer follows it',
  async (_, link, redirections) => {
    jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation(
        async () => new Response(JSON.stringify({ destination, clickref: 'c1' })),
      );
    const written = jest.spyOn(keyValueStore, 'setItem');
    record.clear();
    const stop = incomingLinks.read(follow);
    for (const times of [1, 2]) {
      answerNext('quentaBridge.getRedirection', ...redirections);
      follow(link);
      await waitFor(() => {
        expect(record.of('firebaseAnalytics.logCampaignDetails')).toHaveLength(times);
        if (!link.startsWith(SITE)) expect(record.of('openUrl.open')).toHaveLength(times);
      });
    }
    await new Promise(setImmediate);
    stop();
    expect(record.of('firebaseAnalytics.logCampaignDetails')).toMatchObject([
      [{ source: 'letter' }],
      [{ source: 'letter' }],
    ]);
    expect(written.mock.calls.filter(([key]) => key === 'commissioningIds')).toHaveLength(2);
    jest.restoreAllMocks();
  },
);
