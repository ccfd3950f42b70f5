/** Values of `errorType` if the server refuses to place an order. */
export enum PlaceOrderErrorTypes {
  DRAFT_ORDER_NOT_FOUND = 'DraftOrderNotFound',
  STOCK_ALLOCATION_REJECTED = 'StockAllocationRejected',
  UNEXPECTED_PAYMENT_FAILURE = 'UnexpectedPaymentFailure',
  BAD_REQUEST = 'BadRequest',
  PAYMENT_DECLINED = 'PaymentDeclined',
  DRAFT_ORDER_INCOMPLETE = 'DraftOrderIsIncomplete',
  CANNOT_LOCK_RESOURCE = 'CannotLockResource',
  FRAUD_VALIDATION_FAILED = 'FraudValidationFailed',
  PRE_AUTHORIZATION_VALIDATION_FAILED = 'PreAuthorizationValidationFailed',
  UNEXPECTED_GATEWAY_FAILURE = 'UnexpectedGatewayFailure',
  PAYMENT_METHOD_UNAVAILABLE = 'PaymentMethodUnavailable',
}

/**
 * Values of `errorType` if the server refuses to confirm an order after the customer's part of the payment,
 * such as a login to PayPal.
 */
export enum ConfirmOrderErrorTypes {
  PAYMENT_DECLINED = 'PaymentDeclined',
  DRAFT_ORDER_NOT_FOUND = 'DraftOrderNotFound',
  UNEXPECTED_PAYMENT_FAILURE = 'UnexpectedPaymentFailure',
  UNEXPECTED_GATEWAY_FAILURE = 'UnexpectedGatewayFailure',
  STOCK_ALLOCATION_REJECTED = 'StockAllocationRejected',
  BAD_REQUEST = 'BadRequest',
  PAYMENT_PENDING = 'PaymentPending',
  ORDER_DECLINED = 'OrderDeclined',
  PENDING_ORDER_NOT_FOUND = 'PendingOrderNotFound',
}

/** Sent to analytics if the server didn't find the bag when an item was added. */
export const REFETCH_CART_ERROR_CODE = '500001';
/** @public */
export const UNKNOWN_ERROR_CODE = '500000';
