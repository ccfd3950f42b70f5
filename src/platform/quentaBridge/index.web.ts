import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { createEventChannel } from '../eventChannel.web';
import { fakeRequest, fakeCall } from '../fake.web';
import { keyValueStore } from '../keyValueStore';
import { locales } from '../locales';
import { fetchFromLocalShop } from '../localShop.web';
import { network } from '../network';
import { switches } from '../switches.web';
import type { QuentaBridge, QuentaEventPayloads } from './contract';

const channel = createEventChannel<QuentaEventPayloads>();

let identityCountry: string | undefined;

/** Reads what the app has stored about the customer. A native shell gets this from the server. */
async function readStored(key: ELocalStorageKey): Promise<unknown> {
  try {
    return JSON.parse((await keyValueStore.getItem(key)) ?? 'null') ?? '';
  } catch {
    return '';
  }
}

/** Fetches `path` once and keeps the response, as the native shell does. */
function fetchOnce(path: string) {
  let held: Promise<string> | undefined;
  return () => {
    held ??= fetchFromLocalShop(path).catch((error) => {
      held = undefined;
      throw error;
    });
    return held;
  };
}
const detectedCountry = fetchOnce('/shell/country');
const deliveredFlags = fetchOnce('/shell/flags');
let lacksFlags = false;

async function browsingCountry() {
  return switches.current.country ?? detectedCountry();
}

async function homePageQuery() {
  const stored = await readStored(ELocalStorageKey.COUNTRY);
  const viewed = await readStored(ELocalStorageKey.PRODUCTS_VIEWED);
  return {
    country: identityCountry ?? String(stored || (await browsingCountry())),
    gender: String(await readStored(ELocalStorageKey.PREFERRED_GENDER)),
    language: locales.deviceLanguage(),
    customerId: String(await readStored(ELocalStorageKey.CUSTOMER_ID)),
    recentlyViewed: Array.isArray(viewed) ? viewed.reverse().join() : '',
  };
}

/** The newest home page, which may still be loading, and the variables of its request. */
let held: { variables: string; page: Promise<string> } | undefined;

async function fetchHomePage() {
  const query = await homePageQuery();
  const page = fetchFromLocalShop('/shell/home-page', query);
  held = { variables: JSON.stringify(query), page };
  page.catch(() => {
    if (held?.page === page) held = undefined;
  });
  return page;
}

/** Returns null if the request fails, as the native shell does. */
async function getHomePage() {
  try {
    const variables = JSON.stringify(await homePageQuery());
    return await (held?.variables === variables ? held.page : fetchHomePage());
  } catch {
    return null;
  }
}

let refreshes = 0;

async function refresh() {
  refreshes += 1;
  const number = refreshes;
  // If the request fails, the app keeps the old page. If a newer refresh has begun, the response is ignored.
  const page = await fetchHomePage().catch(() => undefined);
  if (page !== undefined && number === refreshes) channel.emit('HomePageContent', page);
}

export const quentaBridge: QuentaBridge = {
  getHomePage: fakeRequest('quentaBridge.getHomePage', getHomePage),
  refreshHomePage: fakeCall('quentaBridge.refreshHomePage', () => void refresh()),
  getBrowsingCountryCode: fakeRequest('quentaBridge.getBrowsingCountryCode', browsingCountry),
  track: fakeCall('quentaBridge.track'),
  updateIdentity: fakeRequest(
    'quentaBridge.updateIdentity',
    (_customerId?: string, country?: string) => {
      identityCountry = country ?? identityCountry;
    },
  ),
  getFeatureFlags: fakeRequest('quentaBridge.getFeatureFlags', async () => {
    const delivered = await deliveredFlags().catch(() => undefined);
    lacksFlags = delivered === undefined;
    // A tester's flags count even if the local shop doesn't respond.
    return { ...JSON.parse(delivered ?? '{}'), ...switches.current.flags };
  }),
  getRedirection: fakeRequest('quentaBridge.getRedirection', (link: string) => link),
  addListener: channel.addListener,
};

// A native shell fetches the home page while the app loads. Unit tests have no `document`, and skip this.
if (typeof document !== 'undefined') void getHomePage();

switches.onChange((changed) => {
  if ('flags' in changed) channel.emit('FeatureFlagReload', undefined);
});
network.subscribe(({ isConnected }) => {
  if (isConnected && lacksFlags) channel.emit('FeatureFlagReload', undefined);
});
