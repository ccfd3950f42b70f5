import { settings } from '../src/base/settings/settings';
import { ELocalStorageKey } from '../src/base/storage/storageKeys';
import { persistStoredKey } from '../src/base/storage/storedState';
import { createCatalogueClient } from '../src/data/clients/catalogueClient';
import { catalogueEndpoint } from '../src/data/operationFactory';
import { forgetNextAnswers } from '../src/platform/fake.web';
import { keyValueStore } from '../src/platform/keyValueStore';
import { record } from '../src/platform/record';
import { switches } from '../src/platform/switches.web';
import type { CustomerSnapshot } from './commerce/customerSnapshot';
import { sampleCustomers } from './commerce/sampleCustomers';
import { createSessionToken } from './commerce/sessionToken';
import type { NextAnswer } from './control/answers';
import type { LoggedRequest } from './control/requestLog';
import type { LocalSettings } from './data/types';
import { createLocalShop } from './server';

/**
 * Opens a local shop for the tests of one file, and returns its switches as functions. Before each test, the
 * shop is reset, and the phone has stored only its country, Canada.
 */
export function openTestShop() {
  let address = '';
  let close = async () => {};

  async function control<Answer>(method: string, place: string, content?: unknown) {
    const response = await fetch(`${address}/control/${place}`, {
      method,
      body: content === undefined ? undefined : JSON.stringify(content),
    });
    if (!response.ok) throw new Error(await response.text());
    const answer: Answer = await response.json();
    return answer;
  }
  const reset = () => control('POST', 'reset');

  beforeAll(async () => {
    ({ address, close } = await createLocalShop({ port: 0 }));
    settings.appSyncApiUrl = `${address}/graphql/commerce`;
    settings.halcyraApiUrl = `${address}/graphql/catalogue`;
  });
  beforeEach(async () => {
    switches.reset();
    switches.set({ country: 'ca' });
    forgetNextAnswers();
    catalogueEndpoint.client = createCatalogueClient();
    await Promise.all([reset(), keyValueStore.clear()]);
    await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
    record.clear();
  });
  // An open server would keep Jest from ending.
  afterAll(() => close());

  return {
    control,
    imageUrl: () => `${address}/images`,
    answerNext: (...answers: NextAnswer[]) => control('POST', 'next-answers', answers),
    /** Continues requests and answers that a switch holds. */
    release: (operation?: string) => control('POST', 'release', { operation }),
    endSessions: () => control('POST', 'end-sessions'),
    /** The requests that have reached the server, the oldest first. */
    requests: (operation: string) =>
      control<LoggedRequest[]>('GET', `requests?operation=${operation}`),
    /** Changes settings, such as the automatic code, until the shop is reset. */
    set: (settings: LocalSettings) => control('POST', 'settings', settings),
    /** What the shop has stored about a customer, such as orders, the bag and addresses. */
    customer: (email: string) =>
      control<CustomerSnapshot>('GET', `customer?email=${encodeURIComponent(email)}`),
    setClock: (now: number) => control('POST', 'clock', { now }),
    reset,
  };
}

/** Stores this customer's login on the phone. */
export async function storeLogin(email: string) {
  const customer = sampleCustomers.find((sample) => sample.email === email);
  if (!customer) throw new Error(`Nobody logs in as ${email}`);
  const { token } = createSessionToken(customer.id, email, Date.now());
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, customer.id);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, token);
}
