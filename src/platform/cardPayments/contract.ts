export type BillingDetails = {
  name?: string;
  email?: string;
  phone?: string;
  address?: {
    city?: string;
    state?: string;
    country?: string;
    line1?: string;
    line2?: string;
    postalCode?: string;
  };
};

/** Why the provider refuses, such as "authentication_error". */
export type CardPaymentError = { type?: string; message: string };

/** The card-payment provider's client. */
export type CardPayments = {
  /** Charges go through this account from now on. Wallets need the merchant, pages outside the app the scheme. */
  initialise(account: {
    publishableKey: string;
    accountId: string;
    merchantIdentifier?: string;
    urlScheme?: string;
  }): Promise<void>;
  /** Turns what stands in the provider's own card field into a payment method. */
  createCardPaymentMethod(
    billingDetails: BillingDetails,
  ): Promise<{ paymentMethodId?: string; error?: CardPaymentError }>;
  /** The customer's bank asks for more than the card. */
  authenticate(clientSecret: string): Promise<{ error?: CardPaymentError }>;
};
