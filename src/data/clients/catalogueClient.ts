import { catalogueLinks } from '../links/linkChains';
import { catalogueEndpoint } from '../operationFactory';
import { createCache, createClient } from './createClient';

export const createCatalogueClient = () => createClient(createCache('halcyra'), catalogueLinks());

/** The first one of the app's life. A test builds its own, against the server that it started. */
export const halcyraClient = process.env.NODE_ENV === 'test' ? undefined : createCatalogueClient();

catalogueEndpoint.client = halcyraClient;
catalogueEndpoint.setClientFactory(createCatalogueClient);
