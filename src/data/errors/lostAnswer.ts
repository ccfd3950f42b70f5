import { CombinedGraphQLErrors } from '@apollo/client';

import { httpStatusOf } from '../links/retryPolicy';

const REQUEST_TIMEOUT = 408;

/** Something came back beside the errors: it was done, and only a part of the result can't be told. */
const holdsAnswer = (data: object | null | undefined): boolean =>
  Object.values(data ?? {}).some((field) => field !== null && field !== undefined);

/**
 * Whether a request failed without the server's word on it: no connection, no answer in time, a broken
 * or an incomplete one, or a server that broke down over it. What it asked for may have been done, so
 * the state is read anew before it is sent again.
 */
export const isLostAnswer = (failure: unknown): boolean => {
  if (typeof failure !== 'object' || failure === null) return false;
  if (CombinedGraphQLErrors.is(failure)) return holdsAnswer(failure.data);
  const status = httpStatusOf(failure);
  const isRefusal = status !== undefined && status >= 400 && status < 500;
  return !isRefusal || status === REQUEST_TIMEOUT;
};
