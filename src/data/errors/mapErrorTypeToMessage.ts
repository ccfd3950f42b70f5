import { EErrorPath, EErrorTypes } from './errorTypes';

const messageKeys = {
  [EErrorTypes.PRODUCT_IN_WISHLIST]: 'error.productInWishlist',
  [EErrorTypes.WISHLIST_FULL]: 'error.wishlistIsFull',
  [EErrorTypes.CART_FULL]: 'error.cartIsFull',
  [EErrorTypes.CONFLICT]: 'error.userAlreadyRegistered',
  [EErrorTypes.PRODUCT_OUT_OF_STOCK]: 'error.productOutOfStock',
  [EErrorTypes.PLEASE_PROVIDE_PHONE_NUMBER_IN_SHIPPING_ADDRESS]:
    'error.pleaseProvidePhoneNumberInShippingAddress',
  [EErrorTypes.NO_DELIVERY_METHOD_ERROR]: 'error.noDeliveryMethodError',
  [EErrorTypes.POST_AUTH_GET_ORDER_ERROR]: 'error.postAuthGetOrderError',
  [EErrorTypes.STRIPE_3DS_FAILURE]: 'error.stripe3DSFailure',
  [EErrorTypes.ORDER_DECLINED]: 'error.stripe3DSFailure',
  [EErrorTypes.INVALID_PAYMENT_TOKENIZER]: 'error.stripe3DSFailure',
  [EErrorTypes.PAYMENT_METHOD_UNAVAILABLE]: 'error.paymentMethodUnavailable',
} as const;

/** These messages quote the server's own text. */
const quotingMessageKeys = {
  [EErrorTypes.PLEASE_CONTACT_KORVEL]: 'error.pleaseContactKorvel',
  [EErrorTypes.PLEASE_TRY_DIFFERENT_CARD]: 'error.pleaseTryDifferentCard',
  [EErrorTypes.PLEASE_VALIDATE_CARD_INFO]: 'error.pleaseValidateCardInfo',
  [EErrorTypes.PLEASE_VALIDATE_ZIP_CODE]: 'error.pleaseValidateZipCode',
  [EErrorTypes.PLEASE_VALIDATE_ADDRESS_DETAILS]: 'error.pleaseValidateAddressDetails',
  [EErrorTypes.PLEASE_CONCACT_CREDIT_CARD_COMPANY]: 'error.pleaseContactCreditCardCompany',
  [EErrorTypes.PLEASE_MODIFY_SHIPPING_ADDRESS]: 'error.pleaseModifyShippingAddress',
  [EErrorTypes.MEMBER_BLOCKED_CONTACT_KORVEL]: 'error.memberBlockedContactKorvel',
  [EErrorTypes.CHECKOUT_PRODUCTS_OUT_OF_STOCK]: 'error.checkoutProductsOutOfStock',
} as const;

type ErrorMessageKey =
  | (typeof messageKeys)[keyof typeof messageKeys]
  | (typeof quotingMessageKeys)[keyof typeof quotingMessageKeys]
  | 'error.emailPasswordNotFound'
  | 'error.cartNotFound'
  | 'error.accountNotFound'
  | 'error.cannotRegisterGuestAccount'
  | 'error.internalError';

type ErrorMessageOptions = {
  /** `t` of `useTranslation`. */
  t: (key: ErrorMessageKey, options?: { value?: string; lng?: string }) => string;
  errorType?: string | null;
  path?: EErrorPath;
  /** The server's own text. */
  message?: string | null;
  /** A language other than the interface's, such as English for analytics. */
  language?: string;
};

const isIn = <Table extends object>(table: Table, type: string): type is string & keyof Table =>
  Object.hasOwn(table, type);

function messageKey(errorType: string, path?: EErrorPath): ErrorMessageKey {
  if (isIn(messageKeys, errorType)) return messageKeys[errorType];
  if (errorType === EErrorTypes.NOT_FOUND) {
    if (path === EErrorPath.LOGIN) return 'error.emailPasswordNotFound';
    return path === EErrorPath.CART ? 'error.cartNotFound' : 'error.accountNotFound';
  }
  if (errorType === EErrorTypes.BAD_REQUEST && path === EErrorPath.LOGIN) {
    return 'error.cannotRegisterGuestAccount';
  }
  return 'error.internalError';
}

/** The customer's message about a failed request. */
export function mapErrorTypeToMessage({
  t,
  errorType,
  path,
  message,
  language,
}: ErrorMessageOptions): string {
  const type = errorType ?? '';
  const inLanguage = language ? { lng: language } : {};
  return isIn(quotingMessageKeys, type)
    ? t(quotingMessageKeys[type], { value: message ?? '', ...inLanguage })
    : t(messageKey(type, path), inLanguage);
}
