import { CombinedGraphQLErrors } from '@apollo/client';

import { fieldAt } from '../../base/logs/fields';
import { EErrorTypes } from '../../data/errors/errorTypes';

/** Nobody knows yet which bag to change. */
export class MissingCartError extends Error {}

/** The shop has taken the change, and the bag lacks the size all the same: it can't be bought any more. */
export class UnavailableItemError extends Error {}

/** The shop doesn't know the bag that it was asked to change: nothing has happened. */
export const isCartNotFound = (failure: unknown): boolean => {
  const [error] = CombinedGraphQLErrors.is(failure) ? failure.errors : [];
  const errorType = fieldAt(error, 'errorType') ?? fieldAt(error, 'extensions', 'errorType');
  return errorType === EErrorTypes.NOT_FOUND || failure instanceof MissingCartError;
};
