import { readHostedReport } from '../hostedCard/hostedFieldEvents';
import { afterDigits, afterField, emptyCode, findCodeError, isWholeCode } from './hostedCvvState';

test.each([
  ['visa', 2, false],
  ['visa', 3, true],
  ['amex', 3, false],
  ['amex', 4, true],
  [undefined, 3, true],
])('a %p security code with %d digits is complete: %p', (cardType, digits, isWhole) => {
  expect(isWholeCode(digits, cardType)).toBe(isWhole);
});

const typed = (digits: string) =>
  afterDigits(readHostedReport(`{"hpciCVVDigitsValue":"${digits}"}`));
const left = (isValid: string) =>
  afterField(readHostedReport(`{"hpciCVVLengthValue":"3","hpciCVVValidValue":"${isValid}"}`));

test.each([
  ['untouched', emptyCode, false, undefined],
  ['sent without a code', emptyCode, true, 'requiredField'],
  ['emptied', typed('0'), false, 'requiredField'],
  ['being typed', typed('1'), false, undefined],
  ['refused', left('N'), false, 'errorInvalidCVVValue'],
  ['accepted', left('Y'), true, undefined],
])('the error of a field that is %s', (_, state, isSubmitted, error) => {
  expect(findCodeError(state, isSubmitted)).toBe(error && `addCreditCard.${error}`);
});

test('a code is tokenized only if it is valid and the customer has left the field', () => {
  expect([left('Y'), left('N'), typed('3')].map(({ isMapping }) => isMapping)).toEqual([
    ...[true, false, false],
  ]);
});
