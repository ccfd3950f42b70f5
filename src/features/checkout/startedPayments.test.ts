import { ELocalStorageKey } from '../../base/storage/storageKeys';

const customerId = 1004;
const input = { skus: ['coat'], languageCode: 'en', shippingAddress: { countryCode: 'CA' } };
const draft = { id: 'draft', input };
const payment = { customerId, since: Date.now(), isRead: true, draft };

/** Restarts the app on a phone that has stored these payments. */
async function startWith(stored: unknown) {
  jest.resetModules();
  const { keyValueStore } = jest.requireActual<typeof import('../../platform/keyValueStore')>(
    '../../platform/keyValueStore',
  );
  await keyValueStore.setItem(ELocalStorageKey.STARTED_PAYMENTS, JSON.stringify(stored));
  const list = jest.requireActual<typeof import('./startedPayments')>('./startedPayments');
  await list.loadStartedPayments();
  return list;
}

test('after a restart, the app knows the payments that may still go through', async () => {
  const unread = { ...payment, isRead: false, isPending: true, cartToken: 'bag', draft: undefined };
  const { startedPayments, isPaymentUnread } = await startWith([payment, unread]);
  expect(startedPayments.read()).toEqual([payment, unread]);
  expect(await isPaymentUnread()).toBe(true);
});

const DAY = 24 * 60 * 60 * 1000;

test.each([
  ['something else', 'draft'],
  ['a customer without an id', { ...payment, customerId: undefined }],
  ['a draft without items', { ...payment, draft: { id: 'draft', input: { ...input, skus: [] } } }],
  [
    'a coupon that is an object',
    { ...payment, draft: { id: 'draft', input: { ...input, coupon: {} } } },
  ],
  [
    'an address with a city that is a number',
    { ...payment, draft: { ...draft, input: { ...input, shippingAddress: { city: 5 } } } },
  ],
  ['a payment from 91 days ago', { ...payment, since: Date.now() - 91 * DAY }],
])('%s isn’t taken for a payment, and hides no other one', async (_, stored) => {
  const { startedPayments } = await startWith([stored, payment]);
  expect(startedPayments.read()).toEqual([payment]);
});
