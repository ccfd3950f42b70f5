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

export type CardPaymentError = {
  /** "Canceled" when the customer has given up. */
  code?: string;
  /** Why the provider refuses, such as "authentication_error". */
  type?: string;
  message: string;
};

/** Ways of paying that lead out of the app; a return link brings the customer back. */
export type RedirectPayment = 'Alipay' | 'Klarna';

type NewPaymentMethod = { paymentMethodId?: string; error?: CardPaymentError };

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
  createCardPaymentMethod(billingDetails: BillingDetails): Promise<NewPaymentMethod>;
  createRedirectPaymentMethod(
    type: RedirectPayment,
    contact: BillingDetails,
  ): Promise<NewPaymentMethod>;
  /** The customer's bank asks for more than the card. */
  authenticate(clientSecret: string): Promise<{ error?: CardPaymentError }>;
  /** Sends the customer away to pay, and answers once the return link has been completed. */
  confirmRedirectPayment(
    type: RedirectPayment,
    clientSecret: string,
    contact?: BillingDetails,
  ): Promise<{
    /** Such as "Succeeded"; missing when there is no payment to speak of. */
    status?: string;
    error?: CardPaymentError;
  }>;
  /** Hands over the link that has brought the customer back. */
  completeReturn(link: string): Promise<void>;
};
