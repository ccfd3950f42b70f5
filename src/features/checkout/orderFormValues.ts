/** An address as the order form holds it. */
export type CheckoutAddress = {
  id: number;
  firstName: string;
  lastName: string;
  address1: string;
  address2?: string;
  address3?: string;
  countryCode: string;
  stateCode?: string | null;
  city: string;
  postCode: string;
  phone: string;
  defaultBilling: boolean;
  defaultShipping: boolean;
};

/** All that a placed order is built from. A field that nobody has filled is absent. */
export type OrderFormValues = {
  draftOrderId?: string;
  /** One entry for each piece. */
  skus?: readonly string[];
  /** An `EPaymentMethod`, or empty while none is chosen. */
  paymentMethod?: string;
  customerId?: number;
  ip?: string;
  shippingMethodKeyName?: string;
  sessionId?: string;
  languageCode?: string;
  billingAddress?: CheckoutAddress;
  shippingAddress?: CheckoutAddress;
  /** What pays: its form depends on the way of paying. Never logged. */
  token?: string;
  coupon?: string;
  cartToken?: string;
  tokenizer?: string;
  paymentProcessor?: string;
  creditCardType?: string;
  creditCardLastDigits?: string;
  savedCardId?: string;
  /** The hosted page's token of the chosen saved card. */
  creditCardNumber?: string;
  saveCard?: boolean;
};
