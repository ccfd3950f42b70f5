/** What the add-card form hands over. Number and code are the mapped values of the hosted page, never the card's own. */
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
  /** The brand that the provider's card field reads, or the code of what is wrong with the card. */
  stripe?: string;
};
