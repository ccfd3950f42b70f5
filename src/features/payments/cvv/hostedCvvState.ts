import type { MessageKey } from '../../../i18n/messageKeys';
import type { HostedFieldEvent } from '../hostedCard/hostedFieldEvents';

/** All that the app knows about the card's security code. */
type HostedCVVFieldState = {
  cvvLength: number;
  cvvFieldTouched: boolean;
  cvvIsValid: boolean;
  /** Whether HPCI is creating a token for the current code. If false, arriving tokens are ignored. */
  isMapping: boolean;
};

export const emptyCode: HostedCVVFieldState = {
  cvvLength: 0,
  cvvFieldTouched: false,
  cvvIsValid: false,
  isMapping: false,
};

export const afterDigits = ({ cvvDigits }: HostedFieldEvent): HostedCVVFieldState => ({
  cvvLength: cvvDigits,
  cvvFieldTouched: true,
  cvvIsValid: cvvDigits > 0,
  isMapping: false,
});

export const afterField = ({ cvvLength, cvvIsValid }: HostedFieldEvent): HostedCVVFieldState => ({
  cvvLength,
  cvvFieldTouched: true,
  cvvIsValid,
  isMapping: cvvIsValid,
});

export const isWholeCode = (digits: number, creditCardType: string | undefined): boolean =>
  digits >= (creditCardType === 'amex' ? 4 : 3);

export function findCodeError(
  { cvvLength, cvvFieldTouched, cvvIsValid }: HostedCVVFieldState,
  isSubmitted: boolean,
): MessageKey | undefined {
  if (!cvvFieldTouched && !isSubmitted) return undefined;
  if (cvvLength === 0) return 'addCreditCard.requiredField';
  return cvvIsValid ? undefined : 'addCreditCard.errorInvalidCVVValue';
}
