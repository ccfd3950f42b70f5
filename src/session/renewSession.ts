import { ApolloLink } from '@apollo/client';

import { settings } from '../base/settings/settings';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { readStoredKeyWithTimeout } from '../base/storage/storedState';
import { createCache, createClient } from '../data/clients/createClient';
import { LoginDocument } from '../data/commerce/generated';
import { commerceErrorLink } from '../data/links/errorLink';
import { createHttpLink } from '../data/links/httpLink';
import { metadataLink } from '../data/links/metadataLink';
import { loginOutcome } from './loginOutcome';
import type { RenewalOutcome } from './sessionMachine';

/**
 * The silent login, with the stored e-mail and password. It has its own client, because the commerce client
 * would send the expired token.
 */
export const RenewSession = {
  async renewSession(): Promise<RenewalOutcome> {
    const credentials = await readStoredKeyWithTimeout(ELocalStorageKey.USER_CREDENTIALS);
    if (credentials === null) return { kind: 'noCredentials' };
    if (!credentials) {
      return { kind: 'unanswered', error: new Error('The credentials could not be read') };
    }
    const { appSyncApiUrl } = settings;
    const link = ApolloLink.from([
      metadataLink(appSyncApiUrl),
      commerceErrorLink(),
      createHttpLink(appSyncApiUrl),
    ]);
    const client = createClient(createCache('appSync'), link);
    return loginOutcome(client.mutate({ mutation: LoginDocument, variables: credentials }));
  },
};
