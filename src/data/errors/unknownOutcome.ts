import { CombinedGraphQLErrors } from '@apollo/client';

import { EAppSyncErrorType } from '../../base/enums';
import { httpStatusOf } from '../links/retryPolicy';
import { EErrorTypes } from './errorTypes';
import { ConfirmOrderErrorTypes, PlaceOrderErrorTypes } from './orderErrors';
import { isSessionError, serverErrorsOf, type ServerError } from './serverErrors';

const REQUEST_TIMEOUT = 408;

/**
 * Error types of mutations that the commerce API has refused. After other types, such as the timeouts
 * "Lambda:Unhandled" and "ExecutionTimeout", the mutation may have taken effect.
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
// The payment may have gone through despite these errors.
refusals.delete(PlaceOrderErrorTypes.UNEXPECTED_GATEWAY_FAILURE);
refusals.delete(EErrorTypes.POST_AUTH_GET_ORDER_ERROR);

const isRefusal = (error: ServerError) => refusals.has(error.errorType) || isSessionError(error);

/**
 * Whether a response with errors also has data. If so, the mutation was done, and only a part of its result
 * is missing.
 */
export const hasPartialData = (data: object | null | undefined): boolean =>
  Object.values(data ?? {}).some((field) => field !== null && field !== undefined);

/** Whether a failed mutation may have taken effect. If so, check the outcome before you send it again. */
export const isOutcomeUnknown = (failure: unknown): boolean => {
  if (typeof failure !== 'object' || failure === null) return false;
  if (CombinedGraphQLErrors.is(failure)) {
    return hasPartialData(failure.data) || !serverErrorsOf(failure).every(isRefusal);
  }
  const status = httpStatusOf(failure) ?? 0;
  return status < 400 || status >= 500 || status === REQUEST_TIMEOUT;
};
