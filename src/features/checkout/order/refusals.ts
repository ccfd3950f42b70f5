import { ELogsAction } from '../../../base/logs/logNames';
import { Variant } from '../../../base/toast';
import { getFailureMessageKey } from '../../../data/errors/networkError';
import { ConfirmOrderErrorTypes, PlaceOrderErrorTypes } from '../../../data/errors/orderErrors';
import { serverErrorsOf, type ServerError } from '../../../data/errors/serverErrors';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import type { ToastReport } from './reports';

/** How the app recovers from a refusal, besides reporting it. */
export type RecoveryAction =
  /** Requests a new draft. If the price is the same, places the order again, but only once. */
  | 'place again'
  | 'new draft'
  | 'ask for the draft'
  | 'go to the bag'
  /**
   * The server and the app use different tokenizers for cards. The app reloads the payment methods, and the
   * customer has to choose again.
   */
  | 'renew payment methods';

type Refusal = {
  log?: {
    /** "info" by default. */
    level?: 'warn';
    /** The error's own text by default. */
    message?: string | ((error: ServerError) => string | undefined);
    action?: ELogsAction;
    /** Also logs the payment method. For "placing", it is always logged. */
    namesMethod?: true;
  };
  toast?: Omit<ToastReport, 'type' | 'text' | 'value'> & {
    /** Shows the server's `userMessage` instead, if there is one. */
    isQuoted?: true;
    /** Fills the placeholder in `message`. */
    value?: (error: ServerError) => string | undefined;
  };
  recovery?: RecoveryAction;
  /** Only for `olderRefusals`: keeps the app from also showing the message for the error's type. */
  isHandled?: true;
};
type Refusals<Types extends string> = { readonly [Type in Types]: Refusal };
/** Leaves out gateway failures: they don't tell whether the payment was refused. */
type Judging<Types extends string> = Exclude<
  Types,
  `${PlaceOrderErrorTypes.UNEXPECTED_GATEWAY_FAILURE}`
>;

const internalError = { message: 'error.internalError' } as const;
const quotedError = { ...internalError, isQuoted: true } as const;
const soldOut: Refusal = {
  toast: {
    channel: NotificationsKey.GLOBAL,
    variant: Variant.CONFIRMATION,
    message: 'bag.sanitizedItems',
  },
  recovery: 'go to the bag',
};
const unavailable: Refusal = {
  log: { level: 'warn', message: ({ message }) => message, namesMethod: true },
  toast: { message: 'error.paymentMethodUnavailable' },
};
const declined: Refusal = { log: {}, toast: quotedError };

/** Errors of placing an order, if the flag `isMobileCheckoutEnhancedErrorsEnabled` is on. */
const placeOrderRefusals: Refusals<Judging<PlaceOrderErrorTypes>> = {
  [PlaceOrderErrorTypes.DRAFT_ORDER_NOT_FOUND]: {
    log: { action: ELogsAction.DraftOrderReset },
    recovery: 'place again',
  },
  [PlaceOrderErrorTypes.DRAFT_ORDER_INCOMPLETE]: {
    log: { action: ELogsAction.DraftOrderReset },
    recovery: 'ask for the draft',
  },
  [PlaceOrderErrorTypes.CANNOT_LOCK_RESOURCE]: {
    log: {},
    toast: { ...quotedError, variant: Variant.CONFIRMATION },
  },
  [PlaceOrderErrorTypes.UNEXPECTED_PAYMENT_FAILURE]: declined,
  [PlaceOrderErrorTypes.PAYMENT_DECLINED]: declined,
  [PlaceOrderErrorTypes.FRAUD_VALIDATION_FAILED]: declined,
  [PlaceOrderErrorTypes.PRE_AUTHORIZATION_VALIDATION_FAILED]: declined,
  [PlaceOrderErrorTypes.STOCK_ALLOCATION_REJECTED]: { log: {}, ...soldOut },
  [PlaceOrderErrorTypes.BAD_REQUEST]: {
    log: { level: 'warn' },
    toast: internalError,
  },
  [PlaceOrderErrorTypes.PAYMENT_METHOD_UNAVAILABLE]: unavailable,
};
const otherPlaceOrderRefusal: Refusal = {
  log: {
    level: 'warn',
    message: 'Place Order unhandle error case',
    action: ELogsAction.PlaceOrderUnhandleError,
  },
};

/**
 * Errors of confirming a payment, if `isMobileCheckoutEnhancedErrorsEnabled` is on. `DRAFT_ORDER_NOT_FOUND`
 * isn't a refusal here, because the draft may have become an order.
 */
const confirmOrderRefusals: Refusals<
  Exclude<Judging<ConfirmOrderErrorTypes>, `${ConfirmOrderErrorTypes.DRAFT_ORDER_NOT_FOUND}`>
> = {
  [ConfirmOrderErrorTypes.PAYMENT_PENDING]: { log: {}, toast: quotedError },
  [ConfirmOrderErrorTypes.ORDER_DECLINED]: { log: {}, toast: quotedError },
  [ConfirmOrderErrorTypes.PENDING_ORDER_NOT_FOUND]: { log: {}, toast: quotedError },
  [ConfirmOrderErrorTypes.PAYMENT_DECLINED]: { log: {}, toast: quotedError },
  [ConfirmOrderErrorTypes.UNEXPECTED_PAYMENT_FAILURE]: {
    log: {},
    toast: {
      message: 'error.memberBlockedContactKorvel',
      isQuoted: true,
      value: (error) => textOf(error, 'publicErrorCode'),
    },
  },
  [ConfirmOrderErrorTypes.STOCK_ALLOCATION_REJECTED]: {
    log: { action: ELogsAction.CartSanitization },
    ...soldOut,
  },
  [ConfirmOrderErrorTypes.BAD_REQUEST]: { log: { level: 'warn' }, toast: internalError },
};
const otherConfirmOrderRefusal: Refusal = {
  log: {
    level: 'warn',
    message: 'Confirm order unhandle error case',
    action: ELogsAction.ConfirmOrderUnhandleError,
  },
};

const lostDraft: Refusal = {
  log: {
    message: 'Draft Order unknown state. Try to recreate.',
    action: ELogsAction.DraftOrderReset,
  },
  recovery: 'new draft',
  toast: internalError,
  isHandled: true,
};
const failedPayment: Refusal = {
  log: {
    message: 'Draft Order unhandle error case',
    action: ELogsAction.PlaceOrderUnhandleError,
  },
};

/**
 * Errors of placing an order and of confirming a payment, if `isMobileCheckoutEnhancedErrorsEnabled` is off.
 * Without `isHandled`, the customer sees the message for the error's type.
 */
const olderRefusals: { readonly [errorType: string]: Refusal | undefined } = {
  DraftOrderIsIncomplete: lostDraft,
  DraftOrderNotFound: lostDraft,
  CannotLockResource: lostDraft,
  PaymentFailed: failedPayment,
  PaymentDeclined: failedPayment,
  UnexpectedPaymentFailure: failedPayment,
  PreAuthorizationValidationFailed: failedPayment,
  FraudValidationFailed: failedPayment,
  StockAllocationRejected: { ...soldOut, isHandled: true },
  invalidPaymentTokenizer: { recovery: 'renew payment methods' },
  PaymentMethodUnavailable: { ...unavailable, isHandled: true },
};

const judgements: readonly (string | undefined)[] = [
  ...Object.keys(confirmOrderRefusals),
  PlaceOrderErrorTypes.FRAUD_VALIDATION_FAILED,
  PlaceOrderErrorTypes.PRE_AUTHORIZATION_VALIDATION_FAILED,
  'PaymentFailed',
];

/**
 * Whether this error means that the server has decided on the payment. After any other error, such as an
 * expired session, the customer may have paid.
 */
export const isPaymentDecided = (error: ServerError | undefined): boolean =>
  judgements.includes(error?.errorType);

/** The server is still processing the payment. Meanwhile, its draft is locked. */
const pending: readonly (string | undefined)[] = [
  ConfirmOrderErrorTypes.PAYMENT_PENDING,
  PlaceOrderErrorTypes.CANNOT_LOCK_RESOURCE,
];

export const isPaymentPending = (error: ServerError | undefined): boolean =>
  pending.includes(error?.errorType);

/** Refusals that aren't final: the payment may still go through. */
const provisional: readonly (string | undefined)[] = [
  ...pending,
  ConfirmOrderErrorTypes.UNEXPECTED_PAYMENT_FAILURE,
  // The order isn't pending any more: it was either refused or placed.
  ConfirmOrderErrorTypes.PENDING_ORDER_NOT_FOUND,
];

export const mayStillSucceed = (error: ServerError | undefined): boolean =>
  provisional.includes(error?.errorType);

/** Errors of requests about a draft, or about an order that waits for its payment, if the server has none. */
const gone: readonly (string | undefined)[] = [
  PlaceOrderErrorTypes.DRAFT_ORDER_NOT_FOUND,
  ConfirmOrderErrorTypes.PENDING_ORDER_NOT_FOUND,
];

/** The draft, or the order that waits for its payment, was ordered or has expired. */
export const isDraftGone = (failure: unknown): boolean =>
  gone.includes(serverErrorsOf(failure)[0]?.errorType);

/** The server's code for a card that was read by an outdated tokenizer. */
const STALE_TOKENIZER = '40623';
const mayBeStaleTokenizer: readonly (string | undefined)[] = [
  PlaceOrderErrorTypes.UNEXPECTED_PAYMENT_FAILURE,
  PlaceOrderErrorTypes.PAYMENT_DECLINED,
];

/** Reads a text from the error's details. An empty one counts as missing. */
export const textOf = ({ errorInfo }: ServerError, member: 'userMessage' | 'publicErrorCode') => {
  const value = errorInfo?.[member];
  return typeof value === 'string' && value ? value : undefined;
};

/**
 * The message for a failed request about a draft. Only if the draft is locked, the server's own text replaces it,
 * such as "Your payment is being processed".
 */
export function describeDraftFailure(failure: unknown): Pick<ToastReport, 'message' | 'text'> {
  const [error] = serverErrorsOf(failure);
  const text = error && isPaymentPending(error) ? textOf(error, 'userMessage') : undefined;
  return { message: getFailureMessageKey(failure), text };
}

export type Situation = 'placing' | 'confirming' | 'without the flag';

export function findRefusal(situation: Situation, error: ServerError): Refusal {
  const { errorType = '' } = error;
  const find = (refusals: { readonly [type: string]: Refusal | undefined }) =>
    Object.hasOwn(refusals, errorType) ? refusals[errorType] : undefined;
  switch (situation) {
    case 'placing':
      return mayBeStaleTokenizer.includes(errorType) &&
        textOf(error, 'publicErrorCode') === STALE_TOKENIZER
        ? { recovery: 'renew payment methods' }
        : (find(placeOrderRefusals) ?? otherPlaceOrderRefusal);
    case 'confirming':
      return find(confirmOrderRefusals) ?? otherConfirmOrderRefusal;
    case 'without the flag':
      return find(olderRefusals) ?? {};
  }
}
