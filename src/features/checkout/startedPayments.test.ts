import { ELocalStorageKey } from '../../base/storage/storageKeys';

const customerId = 1004;
const begun = { id: 'draft', skus: ['coat'], customerId, at: Date.now() };
const draft = { id: 'draft', input: { skus: ['coat'] } };

/** Restarts the app on a phone that has stored these values. */
async function startWith(stored: Record<string, unknown>) {
  jest.resetModules();
  const { keyValueStore } = jest.requireActual<typeof import('../../platform/keyValueStore')>(
    '../../platform/keyValueStore',
  );
  for (const [key, value] of Object.entries(stored)) {
    await keyValueStore.setItem(key, JSON.stringify(value));
  }
  const list = jest.requireActual<typeof import('./startedPayments')>('./startedPayments');
  await list.loadStartedPayments();
  return { ...list, keyValueStore };
}

test.each<[string, Record<string, unknown>, object[], boolean]>([
  ['nothing', {}, [], false],
  [
    'the draft of a payment',
    { [ELocalStorageKey.BEGUN_PAYMENT]: begun },
    [{ customerId, isRead: true, draft }],
    false,
  ],
  [
    'a payment that the customer hasn’t read about',
    { [ELocalStorageKey.PAYMENT_UNDER_WAY]: customerId },
    [{ customerId, isRead: false }],
    true,
  ],
  [
    'something unreadable',
    {
      [ELocalStorageKey.BEGUN_PAYMENT]: 'draft',
      [ELocalStorageKey.STARTED_PAYMENTS]: [{ customerId }],
    },
    [],
    false,
  ],
])('the app starts after an older version has stored %s', async (_, stored, payments, isUnread) => {
  const started = await startWith(stored);
  expect(started.startedPayments.read()).toMatchObject(payments);
  expect(started.startedPayments.read()).toHaveLength(payments.length);
  expect(await started.isPaymentUnread()).toBe(isUnread);
  if (payments.length === 0) return;
  expect(await started.keyValueStore.getAllKeys()).toEqual([ELocalStorageKey.STARTED_PAYMENTS]);
});

test.each([
  ['a coupon that is an object', { coupon: {} }],
  ['an address that is text', { shippingAddress: 'Montréal' }],
  [
    'an address with a street that is a number',
    { shippingAddress: { countryCode: 'CA', city: 5 } },
  ],
])('a stored payment with %s still protects its customer', async (_, damage) => {
  const sound = { skus: ['coat'], languageCode: 'en', shippingAddress: { countryCode: 'CA' } };
  const payment = { customerId, since: Date.now(), isRead: true };
  const list = [
    { ...payment, draft: { id: 'draft', input: { ...sound, ...damage } } },
    'unreadable',
    { ...payment, draft: { id: 'other', input: sound } },
  ];
  const { startedPayments } = await startWith({ [ELocalStorageKey.STARTED_PAYMENTS]: list });
  expect(startedPayments.read().map((known) => known.draft)).toEqual([
    draft,
    { id: 'other', input: sound },
  ]);
});
