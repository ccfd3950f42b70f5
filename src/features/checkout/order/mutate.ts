import type { OperationVariables, TypedDocumentNode } from '@apollo/client';

import { getClients } from '../../../data/clients/getClients';
import { hasPartialData } from '../../../data/errors/unknownOutcome';
import { sendChange } from '../../../session/sendChange';

/** Sends a mutation of the checkout. This function sends it again only after an expired session. */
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
      // If the answer has data and an error, the mutation has worked: only a part of the result is missing.
      if (data && hasPartialData(data)) return data;
      if (error) throw error;
      return undefined;
    },
  });
