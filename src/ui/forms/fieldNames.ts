export enum EAddressField {
  FIRST_NAME = 'firstName',
  LAST_NAME = 'lastName',
  ADDRESS1 = 'address1',
  ADDRESS2 = 'address2',
  COUNTRY_CODE = 'countryCode',
  STATE_CODE = 'stateCode',
  CITY = 'city',
  POST_CODE = 'postCode',
  PHONE = 'phone',
  DEFAULT_SHIPPING = 'defaultShipping',
}

/** Names of nested fields are joined with a full stop, such as "expirationDate.expirationMonth". */
export enum EAddCreditCardField {
  CARD_HOLDER_NAME = 'cardHolderName',
  EXPIRATION_DATE = 'expirationDate',
  EXPIRATION_MONTH = 'expirationMonth',
  EXPIRATION_YEAR = 'expirationYear',
  PAYMENT_METHOD_PARAMS = 'paymentMethodParams',
  CARD_TYPE = 'cardType',
  CARD_NUMBER = 'cardNumber',
  CVV = 'securityCode',
  LAST_DIGITS = 'lastDigits',
  STRIPE = 'stripe',
}

/** While the card can't be used, the app writes one of these into the field `stripe`. */
export enum EAddCreditCardStripeErrors {
  INVALID_CVV = 'invalidCVV',
  INVALID_DATE = 'invalidDate',
  INCOMPLETE_CARD_NUMBER = 'incompleteCardNumber',
  INVALID_CARD_NUMBER = 'invalidCardNumber',
  UNSUPPORTED_CARD_TYPE = 'unsupportedCardType',
  UNSUPPORTED_AMEX = 'unsupportedAmex',
}
