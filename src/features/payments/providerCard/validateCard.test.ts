import { describeCard } from '../../../platform/cardField/typedCard.web';
import type { PaymentMethod } from '../paymentMethods';
import { validateCard } from './validateCard';

const method = (name: string, brands: readonly string[] = []): PaymentMethod => ({
  ...{ name, priority: 1, processor: null, tokenizer: null },
  brands: brands.map((brand) => ({ name: brand, cvvLength: 3, numberLengths: [16] })),
});
const offers = {
  'with Amex': [method('credit', ['VISA', 'AMEX'])],
  'without Amex': [method('credit', ['visa'])],
  'with PayPal alone for Amex': [method('credit', ['visa']), method('paypal')],
};

test.each([
  ['4242424242424242', '0349', '123', 'with Amex', 'Visa', undefined, undefined],
  ['378282246310005', '0349', '1234', 'with Amex', 'AmericanExpress', undefined, undefined],
  // While the customer types, only two errors are shown: an invalid number, and an unsupported Amex card if
  // PayPal is offered.
  ['', '', '', 'with Amex', 'incompleteCardNumber', undefined, 'incompleteCardNumber'],
  ['4242', '0349', '1', 'with Amex', 'incompleteCardNumber', undefined, 'incompleteCardNumber'],
  ['4242424242424242', '0349', '1', 'with Amex', 'invalidCVV', undefined, 'invalidCVV'],
  ['4242424242424242', '0320', '123', 'with Amex', 'invalidDate', undefined, 'invalidDate'],
  [
    ...(['4242424242424241', '0349', '123', 'with Amex'] as const),
    ...(['invalidCardNumber', 'invalidCardNumber', 'invalidCardNumber'] as const),
  ],
  ['6212', '', '', 'with Amex', 'unsupportedCardType', undefined, 'unsupportedCardType'],
  ['3782', '', '', 'without Amex', 'unsupportedCardType', undefined, 'unsupportedCardType'],
  [
    '3782',
    '',
    '',
    'with PayPal alone for Amex',
    'unsupportedAmex',
    'unsupportedAmex',
    'unsupportedAmex',
  ],
] as const)(
  'card %s, %s, %s in a shop %s gives %s; error while typing: %s, afterwards: %s',
  (...row) => {
    const [number, expiry, code, offer, stripe, whileTyping, afterwards] = row;
    const methods = offers[offer];
    const details = describeCard({ number, expiry, code });
    expect(validateCard(details, { isFocused: true, methods })).toEqual({
      stripe,
      shown: whileTyping,
    });
    expect(validateCard(details, { isFocused: false, methods })).toEqual({
      stripe,
      shown: afterwards,
    });
  },
);
