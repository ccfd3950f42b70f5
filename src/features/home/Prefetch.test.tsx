import { act, render, waitFor } from '@testing-library/react-native';

import { openTestShop } from '../../../local/testShop';
import { settings } from '../../base/settings/settings';
import { createCatalogueClient } from '../../data/clients/catalogueClient';
import { catalogueOptions } from '../../data/operationFactory';
import { keyValueStore } from '../../platform/keyValueStore';
import { TestHolders } from '../../state/testHolders';
import { reportPicture } from './firstPicture';
import { Prefetch } from './Prefetch';

let shop: Awaited<ReturnType<typeof openTestShop>>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
  settings.halcyraApiUrl = shop.catalogueUrl;
  catalogueOptions.client = createCatalogueClient();
  await keyValueStore.setItem('country', '"ca"');
});
afterAll(() => shop.close());

it('asks for what the search shows first, but only once the home page has a picture', async () => {
  render(<Prefetch />, { wrapper: TestHolders });
  await waitFor(async () => expect(await shop.requests('getSalesInfo')).toHaveLength(1));
  expect(await shop.requests('getProducts')).toEqual([]);

  act(reportPicture);
  await waitFor(async () => expect(await shop.requests('getProducts')).toHaveLength(1));
  await waitFor(async () => expect(await shop.requests('getSearchSuggestion')).toHaveLength(1));
  expect(await shop.requests('getSearchSuggestion')).toMatchObject([
    { variables: { gender: 'women', country: 'ca' } },
  ]);
});
