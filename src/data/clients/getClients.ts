import { catalogueEndpoint, commerceEndpoint } from '../operationFactory';

/** The current clients. The commerce client is undefined until it has been built for the first time. */
export const getClients = () => ({
  appSyncClient: commerceEndpoint.client,
  halcyraClient: catalogueEndpoint.client,
});
