/*
 * Builds one offer of payment methods and saved cards, replaces parts of it for each case and
 * checks the rows that `listPaymentOptions` makes of it. The first table compares ids alone, so it
 * covers which rows there are and in what order. The other tests look at the content of a row and
 * at `isWholeCard`, which tells whether a saved card has all its details.
 */
import type { PaymentMethod } from '../paymentMethods';
import type { SavedCard } from '../savedCards';
import { isWholeCard, listPaymentOptions } from './paymentOptions';

const method = (name: string, brands: string[] = []): PaymentMethod => ({
  ...{ name, priority: 1, tokenizer: null, processor: null },
  brands: brands.map((brand) => ({ name: brand, cvvLength: 3, numberLengths: [16] })),
});

const card: SavedCard = {
  ...{ id: 'one', brand: 'visa', cardHolderName: 'Mina Okafor', billingAddressId: null },
  ...{ obfuscatedCardNumber: '************4242', tokens: [], isExpiring: true },
  expiration: { month: '1', year: '2027' },
};

/**
 * The empty brand name must drop out of the row: 'visa', '' and 'mastercard' become "visa ·
 * mastercard", without a doubled separator.
 */
const offer = {
  paymentMethods: [method('credit', ['visa', '', 'mastercard']), method('paypal')],
  savedCards: [card, { ...card, id: 'two' }],
  isCardSavingAvailable: true,
  isApplePaySupported: false,
};
/**
 * `changed` replaces whole fields, so a case with its own `paymentMethods` no longer has the
 * credit and PayPal methods.
 */
const idsOf = (changed: Partial<typeof offer>) =>
  listPaymentOptions({ ...offer, ...changed }).map(({ id }) => id);

test.each([
  ['saved cards follow the first method', {}, ['credit', 'one', 'two', 'paypal']],
  [
    'saved cards follow the first method that this phone supports',
    { paymentMethods: [method('applePay'), method('paypal'), method('credit')] },
    ['paypal', 'one', 'two', 'credit'],
  ],
  [
    'Apple Pay is listed if the phone supports it',
    { paymentMethods: [method('applePay'), method('klarna')], isApplePaySupported: true },
    ['applePay', 'one', 'two', 'klarna'],
  ],
  [
    'saved cards are hidden if they can’t be used',
    { isCardSavingAvailable: false },
    ['credit', 'paypal'],
  ],
  ['saved cards are listed even without payment methods', { paymentMethods: [] }, ['one', 'two']],
])('%s', (_, changed, ids) => {
  expect(idsOf(changed)).toEqual(ids);
});

test('new cards are listed with their brands, saved cards with their last digits', () => {
  expect(listPaymentOptions(offer).slice(0, 2)).toEqual([
    { type: 'credit', id: 'credit', brands: 'visa · mastercard' },
    {
      ...{ type: 'savedCard', id: 'one', cardHolderName: 'Mina Okafor', creditCardType: 'visa' },
      ...{ creditCardLastDigits: '•••• 4242', expirationMonth: '1', expirationYear: '27' },
      isExpiring: true,
    },
  ]);
});

test.each([
  [{}, true],
  [{ cardHolderName: '' }, false],
  [{ obfuscatedCardNumber: '' }, false],
  [{ expiration: { month: '1', year: '' } }, false],
])('a saved card with %j is shown: %p', (changed, isShown) => {
  const [option] = listPaymentOptions({
    ...offer,
    paymentMethods: [],
    savedCards: [{ ...card, ...changed }],
  });
  // The list still contains an incomplete card; `isWholeCard` is what rejects it. An empty card
  // number counts as missing because its display text is empty too.
  expect(option?.type === 'savedCard' && isWholeCard(option)).toBe(isShown);
});
