import { CombinedGraphQLErrors } from '@apollo/client';

import { EAppSyncErrorType } from '../../base/enums';
import { httpStatusOf } from '../links/retryPolicy';
import { EErrorTypes } from './errorTypes';
import { ConfirmOrderErrorTypes, PlaceOrderErrorTypes } from './orderErrors';
import { isSessionError, serverErrorsOf, type ServerError } from './serverErrors';

const REQUEST_TIMEOUT = 408;

/**
 * The types by which the commerce API refuses a change. Any other, or none, only says that a server
 * broke down over the request: "Lambda:Unhandled" and "ExecutionTimeout" are its time limits.
 */
const refusals = new Set<string | undefined>([
  ...Object.values(EErrorTypes),
  ...Object.values(PlaceOrderErrorTypes),
  ...Object.values(ConfirmOrderErrorTypes),
  EAppSyncErrorType.MAINTENANCE,
  'Unauthorized',
  'SkuNotFound',
  'ProductsRestricted',
  'IncompleteFulfillmentPlan',
  'AllOrderItemsRemoved',
  'PaymentFailed',
]);
// The payment may have passed behind the gateway; by the second the shop itself says that it did.
refusals.delete(PlaceOrderErrorTypes.UNEXPECTED_GATEWAY_FAILURE);
refusals.delete(EErrorTypes.POST_AUTH_GET_ORDER_ERROR);

const isRefusal = (error: ServerError) => refusals.has(error.errorType) || isSessionError(error);

/** Something came back beside the errors: it was done, and only a part of the result is missing. */
export const hasPartialData = (data: object | null | undefined): boolean =>
  Object.values(data ?? {}).some((field) => field !== null && field !== undefined);

/**
 * Whether a change failed without the shop's judgement on it: no connection, no answer in time, a broken
 * or an incomplete one, or a server that broke down over it. It may have been made all the same, so it
 * is looked up before it is sent again.
 */
export const isOutcomeUnknown = (failure: unknown): boolean => {
  if (typeof failure !== 'object' || failure === null) return false;
  if (CombinedGraphQLErrors.is(failure)) {
    return hasPartialData(failure.data) || !serverErrorsOf(failure).every(isRefusal);
  }
  const status = httpStatusOf(failure) ?? 0;
  return status < 400 || status >= 500 || status === REQUEST_TIMEOUT;
};
