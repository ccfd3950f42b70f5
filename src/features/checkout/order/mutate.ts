import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import { getClients } from '../../../data/clients/getClients';

/**
 * A mutation of the checkout, sent once. Its answer is handed on and kept in no cache; errors may
 * come beside it, where only a part could not be told.
 */
export async function mutate<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) {
  const client = getClients().appSyncClient;
  if (!client) throw new Error('The checkout was used before there is a client');
  const { data, error } = await client.mutate<Data, OperationVariables>({
    mutation,
    variables,
    fetchPolicy: 'no-cache',
    errorPolicy: 'all',
  });
  return { data, error };
}
