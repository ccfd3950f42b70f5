/*
 * Holds the rules for a card that is typed in the hosted page: pure functions that turn a report
 * into the next state, and two that derive the current error from a state and the accepted brands.
 * Reports of typed digits drop the token of their field; reports of a finished field bring tokens
 * and mark the field as touched.
 */
import type { MessageKey } from '../../../i18n/messageKeys';
import type { PaymentMethod } from '../paymentMethods';
import type { HostedFieldEvent } from './hostedFieldEvents';

/** All that the app knows about a card that is being typed. */
type HostedCardFieldState = {
  /** HPCI's token for the card number. Empty while the customer types, until HPCI has read the number. */
  cardNumber: string;
  /** HPCI's token for the security code. Empty while the customer types the code. */
  cvv: string;
  cardType: string;
  lastFourDigits: string;
  cardNumberLength: number;
  cvvLength: number;
  cardNumberFieldTouched: boolean;
  cvvFieldTouched: boolean;
  /**
   * The hosted page's own verdict. findNumberError also checks the length against the brand.
   */
  cardNumberIsValid: boolean;
  cvvIsValid: boolean;
};

export const emptyCard: HostedCardFieldState = {
  cardNumber: '',
  cvv: '',
  cardType: '',
  lastFourDigits: '',
  cardNumberLength: 0,
  cvvLength: 0,
  cardNumberFieldTouched: false,
  cvvFieldTouched: false,
  cardNumberIsValid: false,
  cvvIsValid: false,
};

type Change = (card: HostedCardFieldState, report: HostedFieldEvent) => HostedCardFieldState;

/**
 * The old token belongs to the previous digits. If it stayed, a changed number could be submitted
 * with the token of the earlier one.
 */
export const afterNumberDigits: Change = (card, report) => ({
  ...card,
  cardNumber: '',
  cardType: report.cardType,
  cardNumberLength: report.cardNumberLength,
  cardNumberIsValid: report.cardNumberIsValid,
});

/**
 * This report carries only a count and no verdict, so one digit or more passes as valid for now;
 * findCvvError still checks the length.
 */
export const afterCvvDigits: Change = (card, { cvvDigits }) => ({
  ...card,
  cvv: '',
  cvvLength: cvvDigits,
  cvvIsValid: cvvDigits > 0,
});

export const afterNumber: Change = (card, report) => ({
  ...card,
  cardNumber: report.mappedCardNumber,
  cvv: report.mappedCvv,
  cardType: report.cardType,
  lastFourDigits: report.lastFourDigits,
  cardNumberLength: report.cardNumberLength,
  cardNumberFieldTouched: true,
  cardNumberIsValid: report.cardNumberIsValid,
});

/**
 * The card type and the number's length and validity stay as the reports about the number set
 * them.
 */
export const afterCvv: Change = (card, report) => ({
  ...card,
  cardNumber: report.mappedCardNumber,
  cvv: report.mappedCvv,
  lastFourDigits: report.lastFourDigits,
  cvvLength: report.cvvLength,
  cvvFieldTouched: true,
  cvvIsValid: report.cvvIsValid,
});

type Brands = PaymentMethod['brands'];

const AMEX = 'amex';
const findBrand = (brands: Brands, cardType: string) =>
  brands?.find(({ name }) => name === cardType);

/** Returns the number's error, even while the customer types. The caller decides when to show it. */
export function findNumberError(
  card: HostedCardFieldState,
  brands: Brands,
): MessageKey | undefined {
  const { cardType, cardNumberLength } = card;
  if (cardNumberLength === 0) return 'addCreditCard.requiredField';
  const brand = cardType ? findBrand(brands, cardType) : undefined;
  // Also reached if the payment method has no brand list, because the lookup then gives undefined.
  if (!brand) {
    return cardType === AMEX
      ? 'addCreditCard.amexErrorForCardDigit'
      : 'addCreditCard.errorUnsupportedCardType';
  }
  const usualLength = cardType === AMEX ? 15 : 16;
  const lengths = brand.numberLengths?.length ? brand.numberLengths : [usualLength];
  // With the lengths 13, 16 and 19, 12 digits are too few, while 14 reach the minimum but aren't
  // in the list and so are invalid.
  if (cardNumberLength < Math.min(...lengths)) return 'addCreditCard.errorNotEnoughDigits';
  return lengths.includes(cardNumberLength) && card.cardNumberIsValid
    ? undefined
    : 'addCreditCard.errorInvalidCardNumber';
}

export function findCvvError(card: HostedCardFieldState, brands: Brands): MessageKey | undefined {
  const { cardType, cvvLength } = card;
  if (cvvLength === 0) return 'addCreditCard.requiredField';
  // The || makes a configured length of 0 fall back as well, which ?? would keep as the expected
  // length.
  const expected = findBrand(brands, cardType)?.cvvLength || (cardType === AMEX ? 4 : 3);
  return card.cvvIsValid && cvvLength === expected
    ? undefined
    : 'addCreditCard.errorInvalidCVVValue';
}
