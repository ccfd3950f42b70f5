import type { ApolloLink } from '@apollo/client';

import { EAppSyncErrorType } from '../../base/enums';
import { ELogsEndpoint, ELogsPhase } from '../../base/logs/logNames';
import { logDDError, logDDInfo } from '../../base/logs/logs';
import { maskAndRemember, maskForMonitoring } from '../../base/logs/masking';
import { monitoring } from '../../platform/monitoring';
import { GetCustomerDocument, GetMaintenanceStatusDocument } from '../commerce/generated';
import { isGatewayTimeout } from '../links/catalogueRetryLink';
import { retryIf } from '../links/commerceRetryLink';
import {
  getOperationName,
  getOperationType,
  getOperationVariables,
  getRequestId,
  getResourceKey,
} from '../links/operationAccessors';
import { RetryLinkMaxAttempts } from '../links/retryPolicy';
import { toServerError, type ServerError } from './serverErrors';

export type RequestEndpoint = typeof ELogsEndpoint.AG_AP_KORVEL | typeof ELogsEndpoint.AG_HALCYRA;

type Operation = ApolloLink.Operation;

/** Seconds between two checks whether maintenance is over, if the server names no interval. */
const DEFAULT_MAINTENANCE_INTERVAL = 10;

/**
 * Messages with these words mean that the app's schema differs from the server's. They are logged as errors,
 * because a developer must fix them.
 */
const severeFragments = ['validation error', 'cannot return', 'has coerced'];

/** Reports the errors of one attempt to monitoring, and announces maintenance. The operation still fails. */
export function gqlErrorHandler(
  graphQLErrors: readonly object[] | undefined,
  failure: Error | undefined,
  operation: Operation,
  endpoint: RequestEndpoint,
  retryOperations?: readonly string[],
) {
  for (const error of graphQLErrors ?? []) {
    const serverError = toServerError(error);
    logServerError(error, serverError, operation, endpoint);
    if (
      endpoint === ELogsEndpoint.AG_AP_KORVEL &&
      serverError.errorType === EAppSyncErrorType.MAINTENANCE
    ) {
      announceMaintenance(serverError, operation);
    }
  }
  if (failure) reportFailure(failure, operation, endpoint, retryOperations);
}

function logServerError(
  error: object,
  { message = '', path = [], errorType = '' }: ServerError,
  operation: Operation,
  endpoint: RequestEndpoint,
) {
  const isSevere = severeFragments.some((fragment) => message.toLowerCase().includes(fragment));
  const log = isSevere ? logDDError : logDDInfo;
  const { variables, client } = operation;
  // Needed for masking, because the server's message may quote the customer's data.
  const customer = client.readQuery({
    query: GetCustomerDocument,
    variables: { customerId: variables.customerId },
  });
  const known = [variables, operation.getContext().headers, customer];
  log(JSON.stringify(maskAndRemember(error, known)), {
    phase: ELogsPhase.GRAPHQL,
    gqlendpoint: endpoint,
    reqId: getRequestId(operation),
    path,
    errorType: endpoint === ELogsEndpoint.AG_AP_KORVEL ? errorType : '',
  });
}

function announceMaintenance({ data }: ServerError, operation: Operation) {
  const interval = data?.timeInterval;
  operation.client.cache.writeQuery({
    query: GetMaintenanceStatusDocument,
    data: {
      getMaintenanceStatus: {
        ...{ __typename: 'MaintenanceStatus' },
        status: true,
        timeInterval:
          typeof interval === 'number' && interval > 0 ? interval : DEFAULT_MAINTENANCE_INTERVAL,
      },
    },
  });
}

function reportFailure(
  failure: Error,
  operation: Operation,
  endpoint: RequestEndpoint,
  retryOperations?: readonly string[],
) {
  const errorCount = (operation.getContext().errorCount ?? 0) + 1;
  operation.setContext({ errorCount });

  const [isRetried, maxAttempts] =
    endpoint === ELogsEndpoint.AG_AP_KORVEL
      ? [retryIf(failure, operation, retryOperations), RetryLinkMaxAttempts.AG_APKORVEL]
      : [isGatewayTimeout(failure), RetryLinkMaxAttempts.AG_HALCYRA];
  if (isRetried && errorCount < maxAttempts) return;

  monitoring.stopResource(getResourceKey(operation), 0, 0, {
    'gql-operationName': getOperationName(operation),
    'gql-operationType': getOperationType(operation),
    'gql-variables': getOperationVariables(operation),
    errors: [maskForMonitoring(failure.message)],
    ...(isRetried && { 'network-error-count': errorCount }),
  });
}
