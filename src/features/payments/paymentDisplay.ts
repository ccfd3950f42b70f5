import { ESvg } from '../../ui/icons/svgNames';

/** Brand names, the same in every language. */
export enum EPaymentMethodName {
  PayPal = 'PayPal',
  AliPay = 'AliPay',
  ApplePay = 'Apple Pay',
  Klarna = 'Klarna',
}

/** The keys are the shop's names for card brands. */
export const mapCardTypeToIcon: { readonly [cardType: string]: ESvg | undefined } = {
  amex: ESvg.CARD_AMEX,
  americanexpress: ESvg.CARD_AMEX,
  mastercard: ESvg.CARD_MC,
  visa: ESvg.CARD_VISA,
  diners: ESvg.CARD_DINERS_CLUB,
  discover: ESvg.CARD_DISCOVER,
  jcb: ESvg.CARD_JCB,
  unionpay: ESvg.CARD_UNIONPAY,
};

/** A card's number with all but its last digits hidden. */
export const lastDigitsDisplay = (text: string | null | undefined): string =>
  text ? `•••• ${text.slice(-4)}` : '';
