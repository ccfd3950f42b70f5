import { EPaymentMethod } from '../../../base/enums';
import type { CardDetails } from '../../../platform/cardField/contract';
import { EAddCreditCardStripeErrors as Fault } from '../../../ui/forms/fieldNames';
import type { PaymentMethod } from '../paymentMethods';

type CardValidation = {
  /** An error code, or the card's brand if the card can be used. */
  stripe: string;
  /** The error that the customer sees now. */
  shown?: Fault;
};

const isUnfinished = (state: string) => state === 'Invalid' || state === 'Incomplete';

/** While the customer types (`isFocused`), only errors with `isShownAtOnce` are shown. */
export function validateCard(
  { brand, validCVC, validExpiryDate, validNumber }: CardDetails,
  { isFocused, methods }: { isFocused: boolean; methods: readonly PaymentMethod[] },
): CardValidation {
  const accepted =
    methods
      .find(({ name }) => name === EPaymentMethod.CREDIT_CARD)
      ?.brands?.map(({ name }) => name.toLowerCase()) ?? [];
  const isAmex = brand === 'AmericanExpress';
  const isAmexAccepted = isAmex && accepted.includes('amex');
  const isPayPalOffered = methods.some(({ name }) => name === EPaymentMethod.PAYPAL);

  // If several rules hold, the last one counts.
  const rules: readonly { fault: Fault; holds: boolean; isShownAtOnce?: true }[] = [
    { fault: Fault.INVALID_CVV, holds: isUnfinished(validCVC) },
    { fault: Fault.INVALID_DATE, holds: isUnfinished(validExpiryDate) },
    { fault: Fault.INCOMPLETE_CARD_NUMBER, holds: validNumber === 'Incomplete' },
    { fault: Fault.INVALID_CARD_NUMBER, holds: validNumber === 'Invalid', isShownAtOnce: true },
    {
      fault: Fault.UNSUPPORTED_CARD_TYPE,
      holds: brand !== 'Unknown' && !isAmexAccepted && !accepted.includes(brand.toLowerCase()),
    },
    {
      fault: Fault.UNSUPPORTED_AMEX,
      holds: isAmex && !isAmexAccepted && isPayPalOffered,
      isShownAtOnce: true,
    },
  ];
  const found = rules.filter(({ holds }) => holds);
  return {
    stripe: found.at(-1)?.fault ?? brand,
    shown: found.filter(({ isShownAtOnce }) => isShownAtOnce || !isFocused).at(-1)?.fault,
  };
}
