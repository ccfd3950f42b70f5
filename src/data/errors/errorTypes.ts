import { Variant } from '../../base/toast';

/** Error types of the commerce API. Their letter case follows no rule, but must match exactly. */
export enum EErrorTypes {
  CART_FULL = 'CartFull',
  CONFLICT = 'Conflict',
  NOT_FOUND = 'NotFound',
  PLEASE_CONTACT_KORVEL = 'pleaseContactKorvel',
  PRODUCT_IN_WISHLIST = 'ProductInWishlist',
  WISHLIST_FULL = 'WishlistFull',
  PLEASE_TRY_DIFFERENT_CARD = 'pleaseTryDifferentCard',
  PLEASE_VALIDATE_CARD_INFO = 'pleaseValidateCardInfo',
  PLEASE_VALIDATE_ZIP_CODE = 'pleaseValidateZipCode',
  PLEASE_VALIDATE_ADDRESS_DETAILS = 'pleaseValidateAddressDetails',
  PLEASE_CONCACT_CREDIT_CARD_COMPANY = 'pleaseContactCreditCardCompany',
  PLEASE_MODIFY_SHIPPING_ADDRESS = 'pleaseModifyShippingAddress',
  MEMBER_BLOCKED_CONTACT_KORVEL = 'memberBlockedContactKorvel',
  CHECKOUT_PRODUCTS_OUT_OF_STOCK = 'checkoutProductsOutOfStock',
  PLEASE_PROVIDE_PHONE_NUMBER_IN_SHIPPING_ADDRESS = 'pleaseProvidePhoneNumberInShippingAddress',
  NO_DELIVERY_METHOD_ERROR = 'noDeliveryMethodError',
  POST_AUTH_GET_ORDER_ERROR = 'postAuthGetOrderError',
  STRIPE_3DS_FAILURE = 'stripe3DSFailure',
  ORDER_DECLINED = 'OrderDeclined',
  INVALID_PAYMENT_TOKENIZER = 'invalidPaymentTokenizer',
  PRODUCT_OUT_OF_STOCK = 'ProductOutOfStock',
  TOO_MANY_REQUEST = 'TooManyRequests',
  BAD_REQUEST = 'BadRequest',
  PAYMENT_METHOD_UNAVAILABLE = 'PaymentMethodUnavailable',
}

/** Where in the app a request failed. For some error types, the customer's message depends on it. */
export enum EErrorPath {
  ADDRESS = 'ADDRESS',
  CART = 'CART',
  CHECKOUT = 'CHECKOUT',
  LOGIN = 'LOGIN',
  RESET = 'RESET',
  RETURN_ORDER = 'RETURN_ORDER',
  PAYPAL = 'PAYPAL',
  WISHLIST = 'WISHLIST',
}

/** Only these two error types have a toast variant of their own. For all others, the caller chooses one. */
export const mapErrorTypeToVariant: Readonly<Partial<Record<string, Variant>>> = {
  [EErrorTypes.PRODUCT_IN_WISHLIST]: Variant.CONFIRMATION,
  [EErrorTypes.WISHLIST_FULL]: Variant.ERROR,
};
