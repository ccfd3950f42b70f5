import { ApolloLink } from '@apollo/client';

import { settings } from '../base/settings/settings';
import type { UserCredentials } from '../base/storage/credentials';
import { createCache, createClient } from '../data/clients/createClient';
import { LoginDocument } from '../data/commerce/generated';
import { commerceErrorLink } from '../data/links/errorLink';
import { createHttpLink } from '../data/links/httpLink';
import { createMetadataLink } from '../data/links/metadataLink';
import { loginOutcome } from './loginOutcome';

/**
 * The silent login after a lost session. It goes out on a client of its own: the commerce client
 * would send the lost token along, and take a refusal for another lost session.
 */
export const RenewSession = {
  renewSession(credentials: UserCredentials) {
    const { appSyncApiUrl } = settings;
    const link = ApolloLink.from([
      createMetadataLink(appSyncApiUrl),
      commerceErrorLink(),
      createHttpLink(appSyncApiUrl),
    ]);
    const client = createClient(createCache('appSync'), link);
    return loginOutcome(client.mutate({ mutation: LoginDocument, variables: credentials }));
  },
};
