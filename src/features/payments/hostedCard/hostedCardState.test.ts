/*
 * Checks the error rules for card numbers and security codes, and how reports change a card's
 * state. The tables start from emptyCard and set just the fields that matter for a rule, while the
 * last test applies reports one after the other.
 */
import {
  afterCvvDigits,
  afterNumber,
  afterNumberDigits,
  emptyCard,
  findCvvError,
  findNumberError,
} from './hostedCardState';
import { readHostedReport } from './hostedFieldEvents';

/**
 * visa lists its own lengths. amex has an empty list and a code length of 0, so its rows test the
 * fallbacks of 15 digits and a 4-digit code.
 */
const visa = { name: 'visa', numberLengths: [13, 16, 19], cvvLength: 3 };
const amex = { name: 'amex', numberLengths: [], cvvLength: 0 };

test.each([
  ['', 0, true, 'requiredField'],
  ['visa', 12, true, 'errorNotEnoughDigits'],
  ['visa', 14, true, 'errorInvalidCardNumber'],
  ['visa', 16, false, 'errorInvalidCardNumber'],
  ['visa', 16, true, undefined],
  ['amex', 14, true, 'errorNotEnoughDigits'],
  ['amex', 15, true, undefined],
  ['diners', 3, false, 'errorUnsupportedCardType'],
  ['', 1, false, 'errorUnsupportedCardType'],
])(
  'a %p card number with %d digits, valid: %p, gives the error %p',
  (cardType, digits, isValid, error) => {
    const card = {
      ...emptyCard,
      ...{ cardType, cardNumberLength: digits, cardNumberIsValid: isValid },
    };
    // Rows without an error expect undefined, which && passes through without adding the prefix.
    expect(findNumberError(card, [visa, amex])).toBe(error && `addCreditCard.${error}`);
  },
);

test('if Amex isn’t accepted for cards, the error suggests PayPal', () => {
  const card = { ...emptyCard, cardType: 'amex', cardNumberLength: 4 };
  expect(findNumberError(card, [visa])).toBe('addCreditCard.amexErrorForCardDigit');
});

// An empty type matches no brand, so its code is held to 3 digits.
test.each([
  ['amex', 3, 'errorInvalidCVVValue'],
  ['amex', 4, undefined],
  ['visa', 4, 'errorInvalidCVVValue'],
  ['', 3, undefined],
  ['', 0, 'requiredField'],
])('a %p security code with %d digits gives the error %p', (cardType, cvvLength, error) => {
  const card = { ...emptyCard, cardType, cvvLength, cvvIsValid: cvvLength > 0 };
  expect(findCvvError(card, [visa, amex])).toBe(error && `addCreditCard.${error}`);
});

test('typing a digit removes the old token of that field', () => {
  const report = readHostedReport(
    JSON.stringify({
      ...{ hpciCCTypeValue: 'visa', hpciCCLengthValue: '16', hpciCCValidValue: 'Y' },
      ...{ hpciMappedCCValue: 'number', hpciMappedCVVValue: 'code', hpciCCLast4Value: '1111' },
    }),
  );
  // Both reports of typed digits below start from this finished state; each must clear one token
  // and leave the other.
  const read = afterNumber(emptyCard, report);
  expect(read).toMatchObject({ cardNumber: 'number', cvv: 'code', cardNumberLength: 16 });
  expect(afterNumberDigits(read, report)).toMatchObject({ cardNumber: '', cvv: 'code' });
  const digits = readHostedReport('{"hpciCVVDigitsValue":"0"}');
  expect(afterCvvDigits(read, digits)).toMatchObject({
    ...{ cardNumber: 'number', cvv: '', cvvIsValid: false },
  });
});
