import { CombinedGraphQLErrors } from '@apollo/client';
import { ErrorLink } from '@apollo/client/link/error';

import { ELogsEndpoint } from '../../base/logs/logNames';
import { gqlErrorHandler, type RequestEndpoint } from '../errors/gqlErrorHandler';

const createErrorLink = (endpoint: RequestEndpoint, retryOperations?: readonly string[]) =>
  new ErrorLink(({ error, operation }) => {
    const isAnswer = CombinedGraphQLErrors.is(error);
    gqlErrorHandler(
      isAnswer ? error.errors : undefined,
      isAnswer ? undefined : error,
      operation,
      endpoint,
      retryOperations,
    );
  });

export const catalogueErrorLink = createErrorLink(ELogsEndpoint.AG_HALCYRA);

export const commerceErrorLink = (retryOperations?: readonly string[]) =>
  createErrorLink(ELogsEndpoint.AG_AP_KORVEL, retryOperations);
