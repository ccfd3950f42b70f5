import { CombinedGraphQLErrors } from '@apollo/client';

import { getNestedField } from '../../base/logs/unknownRecord';
import { EErrorTypes } from '../../data/errors/errorTypes';

/** There is no cart token yet, and so no bag to change. */
export class MissingCartError extends Error {}

/** The shop has accepted the change, but the bag still lacks the size: it can't be bought any more. */
export class UnavailableItemError extends Error {}

/** Whether a mutation failed because the bag doesn't exist. */
export const isCartNotFound = (failure: unknown): boolean => {
  const [error] = CombinedGraphQLErrors.is(failure) ? failure.errors : [];
  const errorType =
    getNestedField(error, 'errorType') ?? getNestedField(error, 'extensions', 'errorType');
  return errorType === EErrorTypes.NOT_FOUND || failure instanceof MissingCartError;
};
