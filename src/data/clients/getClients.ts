import { catalogueEndpoint, commerceEndpoint } from '../operationFactory';

/** Both clients as they stand now. The commerce client is absent until its first build. */
export const getClients = () => ({
  appSyncClient: commerceEndpoint.client,
  halcyraClient: catalogueEndpoint.client,
});
