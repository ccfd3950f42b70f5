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
  /** "Canceled" if the customer has cancelled the payment. */
  code?: string;
  /** The provider's reason, such as "authentication_error". */
  type?: string;
  message: string;
};

/** Payment methods that open another app or a website. A return link brings the customer back. */
export type RedirectPayment = 'Alipay' | 'Klarna';

/** With "RequiresConfirmation" and "RequiresCapture", the shop has to act next, not the customer. */
export type PaymentStatus =
  | 'Succeeded'
  | 'RequiresCapture'
  | 'RequiresConfirmation'
  | 'Processing'
  | 'RequiresPaymentMethod'
  | 'Canceled'
  | 'RequiresAction'
  | 'Unknown';

type NewPaymentMethod = { paymentMethodId?: string; error?: CardPaymentError };

/** The card-payment provider's client. */
export type CardPayments = {
  /**
   * Selects the account for all later payments. Wallets need `merchantIdentifier`. Payments outside the app
   * need `urlScheme` for their return link.
   */
  initialise(account: {
    publishableKey: string;
    accountId: string;
    merchantIdentifier?: string;
    urlScheme?: string;
  }): Promise<void>;
  /** Creates a payment method from the card in the provider's own field. */
  createCardPaymentMethod(billingDetails: BillingDetails): Promise<NewPaymentMethod>;
  createRedirectPaymentMethod(
    type: RedirectPayment,
    contact: BillingDetails,
  ): Promise<NewPaymentMethod>;
  /** Lets the customer confirm the payment if their bank asks for it. */
  authenticate(clientSecret: string): Promise<{ error?: CardPaymentError }>;
  /** Sends the customer to the payment's app or website. Resolves when the customer has come back. */
  confirmRedirectPayment(
    type: RedirectPayment,
    clientSecret: string,
    contact?: BillingDetails,
  ): Promise<{
    /** Missing if there is no such payment. */
    status?: PaymentStatus;
    error?: CardPaymentError;
  }>;
  /**
   * Fetches a payment's status: "Unknown" if the provider doesn't know the payment. Rejects if the provider
   * can't be reached.
   */
  fetchStatus(clientSecret: string): Promise<PaymentStatus>;
  /** Passes the return link to the provider, so that it can end the payment. Does nothing on Android. */
  completeReturn(link: string): Promise<void>;
};
