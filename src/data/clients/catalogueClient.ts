import { catalogueLinks } from '../links/order';
import { catalogueOptions } from '../operationFactory';
import { createCache, createClient } from './createClient';

export const createCatalogueClient = () => createClient(createCache('halcyra'), catalogueLinks());

/** The first one of the app's life. A test builds its own, against the server that it started. */
export const halcyraClient = process.env.NODE_ENV === 'test' ? undefined : createCatalogueClient();

catalogueOptions.client = halcyraClient;
catalogueOptions.buildWith(createCatalogueClient);
