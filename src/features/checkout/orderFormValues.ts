/** An address in the order form. */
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

/** Everything that an order is placed with. Fields that haven't been filled in are missing. */
export type OrderFormValues = {
  draftOrderId?: string;
  /** One entry for each item, so a SKU can occur twice. */
  skus?: readonly string[];
  /** An `EPaymentMethod`. Empty while none is chosen. */
  paymentMethod?: string;
  customerId?: number;
  ip?: string;
  shippingMethodKeyName?: string;
  sessionId?: string;
  languageCode?: string;
  billingAddress?: CheckoutAddress;
  shippingAddress?: CheckoutAddress;
  /** The payment token, in the format of the payment method. Never log it. */
  token?: string;
  coupon?: string;
  cartToken?: string;
  tokenizer?: string;
  paymentProcessor?: string;
  creditCardType?: string;
  creditCardLastDigits?: string;
  savedCardId?: string;
  /** The hosted card page's token for the saved card, not the card's number. */
  creditCardNumber?: string;
  saveCard?: boolean;
};
