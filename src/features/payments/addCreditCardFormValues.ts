/**
 * The values of the add-card form. `cardNumber` and `securityCode` are tokens from the hosted card page,
 * never the real ones.
 */
export type AddCreditCardFormValues = {
  cardHolderName: string;
  /** Up to two digits each. */
  expirationDate: { expirationMonth: string; expirationYear: string };
  paymentMethodParams: {
    cardType?: string | null;
    lastDigits?: string | null;
    cardNumber?: string;
    securityCode?: string;
  };
  /** The card's brand or an error code, from Stripe's card field. */
  stripe?: string;
};
