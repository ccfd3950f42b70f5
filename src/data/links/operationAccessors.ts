import type { ApolloLink } from '@apollo/client';

import { maskValues } from '../../base/logs/masking';

type Operation = Pick<ApolloLink.Operation, 'operationName' | 'query' | 'variables' | 'getContext'>;

export const getOperationName = (operation: Operation): string | null =>
  operation.operationName || null;

export function getOperationType({ query }: Operation): string | null {
  const definition = query.definitions.find(({ kind }) => kind === 'OperationDefinition');
  return definition && 'operation' in definition ? definition.operation : null;
}

/** The variables as JSON text, masked for monitoring. */
export function getOperationVariables({ variables }: Operation): string | null {
  try {
    return variables ? JSON.stringify(maskValues(variables)) : null;
  } catch {
    return null;
  }
}

export function getRequestId(operation: Operation): string {
  const id: unknown = operation.getContext().headers?.['x-request-id'];
  return typeof id === 'string' ? id : '';
}

/** Identifies a request in monitoring. All its attempts have the same key. */
export const getResourceKey = (operation: Operation): string =>
  `${getOperationName(operation) ?? ''}-${getRequestId(operation)}`;
