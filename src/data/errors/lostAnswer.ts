import { serverErrorsOf } from './serverErrors';

/**
 * Whether a request failed without the server's word on it: no connection, no answer in time, or a
 * broken one. What it asked for may have been done, so the state is read anew before it is sent again.
 */
export const isLostAnswer = (failure: unknown): boolean =>
  Boolean(failure) && serverErrorsOf(failure).length === 0;
