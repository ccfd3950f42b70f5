import { CombinedGraphQLErrors } from '@apollo/client';

import { fieldAt } from '../../base/logs/fields';
import { EErrorTypes } from '../../data/errors/errorTypes';

/** The shop doesn't know the bag that it was asked to change: nothing has happened. */
export const isCartForgotten = (failure: unknown): boolean => {
  const [error] = CombinedGraphQLErrors.is(failure) ? failure.errors : [];
  const errorType = fieldAt(error, 'errorType') ?? fieldAt(error, 'extensions', 'errorType');
  return errorType === EErrorTypes.NOT_FOUND;
};
