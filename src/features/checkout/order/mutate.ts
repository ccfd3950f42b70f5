import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import { getClients } from '../../../data/clients/getClients';
import { hasPartialData } from '../../../data/errors/unknownOutcome';
import { sendChange } from '../../../session/sendChange';

/**
 * A mutation of the checkout. Only a lost session lets it go out a second time. Its answer is handed on
 * and kept in no cache; without one it fails, and so that the outcome counts as unknown.
 */
export const mutate = <Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) =>
  sendChange({
    async send() {
      const client = getClients().appSyncClient;
      if (!client) throw new Error('The checkout was used before there is a client');
      const { data, error } = await client.mutate<Data, OperationVariables>({
        mutation,
        variables,
        fetchPolicy: 'no-cache',
        errorPolicy: 'all',
      });
      // What comes beside errors was done, and only a part of it can't be shown.
      if (data && hasPartialData(data)) return data;
      if (error) throw error;
      return undefined;
    },
  });
