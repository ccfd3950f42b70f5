import { defaultFeatureFlags } from '../../base/settings/featureFlagTable';
import type { PaymentMethodFragment, SavedCardFragment } from '../../data/commerce/generated';
import { lastDigitsDisplay } from './paymentDisplay';
import { listPaymentMethods } from './paymentMethods';
import { ANY_DOMAIN_BUT_KORVEL } from './paymentPages';
import { canSaveCards, markExpiringCards, sortSavedCardsByLastUsedDate } from './savedCards';

const method = (name: string, priority: number, tokenizer = 'stripe'): PaymentMethodFragment => ({
  ...{ name, priority, brands: null, processor: null },
  tokenizer: {
    ...{ name: tokenizer, publishableKey: null, accountId: null },
    ...{ apiUrl: null, dataClientId: null, supportedLocales: null },
  },
});

const card = (id: string, year: string, month: string, ...uses: (string | null)[]) =>
  ({
    ...{ id, brand: 'visa', cardHolderName: 'Mina Okafor', obfuscatedCardNumber: '****4242' },
    ...{ billingAddressId: null, expiration: { year, month } },
    tokens: uses.map((lastUsed) => ({
      ...{ id, token: id, tokenizer: 'hostedpci', created: null, lastUsed, scope: null },
    })),
  }) satisfies SavedCardFragment;

test('payment methods are sorted by priority, and unsupported ones are left out', () => {
  const offered = [
    method('klarna', 2),
    method('barter', 0),
    method('paypal', 2),
    method('credit', 1),
  ];
  expect(listPaymentMethods(offered).map(({ name }) => name)).toEqual([
    'credit',
    'klarna',
    'paypal',
  ]);
  expect(listPaymentMethods(null)).toEqual([]);
});

test('saved cards are sorted by their last use, and unused ones come last', () => {
  const cards = [
    card('never', '2030', '1', null),
    card('none', '2030', '1'),
    card('old', '2030', '1', '2026-01-02T10:00:00Z', null),
    card('new', '2030', '1', null, '2026-05-02T10:00:00Z'),
  ];
  const sorted = sortSavedCardsByLastUsedDate(cards);
  expect(sorted?.map(({ id }) => id)).toEqual(['new', 'old', 'never', 'none']);
  expect(sortSavedCardsByLastUsedDate([])).toBeUndefined();
});

test.each([
  ['2026-12-17', '2026', '11', true],
  ['2026-12-17', '2027', '1', true],
  ['2026-12-17', '2027', '2', false],
  ['2026-01-31', '2026', '2', true],
  ['2026-01-31', '2026', '3', false],
  ['2026-01-31', '2026', 'soon', true],
])('on %s, a card that is valid until %s/%s is expiring: %p', (day, year, month, isExpiring) => {
  const now = new Date(`${day}T12:00`).getTime();
  expect(markExpiringCards([card('one', year, month)], now)).toMatchObject([{ isExpiring }]);
});

test.each([
  ['US', [method('barter', 1, 'hostedpci')], true],
  ['CA', [method('credit', 1, 'hostedpci')], false],
  ['US', [method('credit', 1, 'stripe')], false],
  ['US', [], false],
])('for an order to %s, cards can be saved with %j: %p', (country, methods, canSave) => {
  const rule = defaultFeatureFlags.multivariateMobileIsSavedPaymentsEnabled;
  expect(canSaveCards(methods, country, rule)).toBe(canSave);
});

test.each([
  ['https://pay.example/next?to=https://www.korvel.example', true],
  ['https://qa.korvel.example/checkout', true],
  ['https://WWW.korvel.example/checkout/paywithpaypal?success=true', false],
  ['korvel://checkout', false],
])('a payment page may open %s: %p', (address, isAllowed) => {
  expect(new RegExp(ANY_DOMAIN_BUT_KORVEL, 'i').test(address)).toBe(isAllowed);
});

test('only the last digits of a card number are shown', () => {
  expect(['************4242', '•••• 4242', '42', ''].map(lastDigitsDisplay)).toEqual([
    ...['•••• 4242', '•••• 4242', '•••• 42', ''],
  ]);
});
