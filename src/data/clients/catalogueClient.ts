import { catalogueLinks } from '../links/linkChains';
import { catalogueEndpoint } from '../operationFactory';
import { createCache, createClient } from './createClient';

export const createCatalogueClient = () => createClient(createCache('halcyra'), catalogueLinks());

/** The client at the start of the app. Tests build their own, for the server that they have started. */
export const halcyraClient = process.env.NODE_ENV === 'test' ? undefined : createCatalogueClient();

catalogueEndpoint.client = halcyraClient;
catalogueEndpoint.setClientFactory(createCatalogueClient);
