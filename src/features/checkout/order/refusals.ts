import { ELogsAction } from '../../../base/logs/logNames';
import { Variant } from '../../../base/toast';
import { ConfirmOrderErrorTypes, PlaceOrderErrorTypes } from '../../../data/errors/orderErrors';
import type { ServerError } from '../../../data/errors/serverErrors';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import type { ToastReport } from './reports';

/** What the attempt does about a refusal, beside reporting it. */
export type RecoveryAction =
  /** A new draft, and the order is placed once more. */
  | 'place again'
  | 'new draft'
  | 'ask for the draft'
  | 'go to the bag'
  /** The shop reads cards otherwise than the app believes: all that pays is chosen anew. */
  | 'renew payment methods';

type Refusal = {
  log?: {
    /** "info" when it is left out. */
    level?: 'warn';
    /** The error's own text when it is left out. */
    message?: string | ((error: ServerError) => string | undefined);
    action?: ELogsAction;
    /** The refusals of placing do so anyway. */
    namesMethod?: true;
  };
  toast?: Omit<ToastReport, 'type' | 'text' | 'value'> & {
    /** The server's message for the customer comes first, where it sends some. */
    isQuoted?: true;
    /** Fills the placeholder. */
    value?: (error: ServerError) => string | undefined;
  };
  recovery?: RecoveryAction;
  /** The customer needs no other message. */
  isHandled?: true;
};
type Refusals<Types extends string> = { readonly [Type in Types]: Refusal };
/** A gateway that failed has judged nothing: the attempt ends as unknown. */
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

/** Placing, with `isMobileCheckoutEnhancedErrorsEnabled`. */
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

/** Confirming, with the same flag. A draft that is gone by then may have become an order. */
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

/** Both, without the flag. What is not handled shows the error's own message. */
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
 * Whether the shop has judged the payment that it was asked to confirm. A session that is over, too many
 * requests or maintenance say nothing about it, and the customer may have paid.
 */
export const isPaymentDecided = (error: ServerError | undefined): boolean =>
  judgements.includes(error?.errorType);

/** By these the shop refuses for now, and may take the payment all the same. */
const provisional: readonly (string | undefined)[] = [
  ConfirmOrderErrorTypes.PAYMENT_PENDING,
  ConfirmOrderErrorTypes.UNEXPECTED_PAYMENT_FAILURE,
  // A draft is locked while its payment is worked on.
  PlaceOrderErrorTypes.CANNOT_LOCK_RESOURCE,
  // The order doesn't wait any more: it was refused, or made.
  ConfirmOrderErrorTypes.PENDING_ORDER_NOT_FOUND,
];

export const mayStillSucceed = (error: ServerError | undefined): boolean =>
  provisional.includes(error?.errorType);

/** The tokenizer that read the card is not the one that the shop charges with now. */
const STALE_TOKENIZER = '40623';
const mayBeStaleTokenizer: readonly (string | undefined)[] = [
  PlaceOrderErrorTypes.UNEXPECTED_PAYMENT_FAILURE,
  PlaceOrderErrorTypes.PAYMENT_DECLINED,
];

/** A text of the error's details; an empty one counts as none. */
export const textOf = ({ errorInfo }: ServerError, member: 'userMessage' | 'publicErrorCode') => {
  const value = errorInfo?.[member];
  return typeof value === 'string' && value ? value : undefined;
};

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
