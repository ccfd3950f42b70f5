/** Why the shop refuses to place an order, as its `errorType` says it. */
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

/** Why it refuses to confirm one whose payment was with the customer. */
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

/** What adding to the bag reports after it had to load the bag anew. */
export const REFETCH_CART_ERROR_CODE = '500001';
/** @public */
export const UNKNOWN_ERROR_CODE = '500000';
