import { act, render, waitFor } from '@testing-library/react-native';

import { openTestShop } from '../../../local/testShop';
import { TestProviders } from '../../state/testProviders';
import { reportPicture } from './firstPicture';
import { Prefetch } from './Prefetch';

const shop = openTestShop();

it('prefetches the search screen once the home page shows its first picture', async () => {
  render(<Prefetch />, { wrapper: TestProviders });
  await waitFor(async () => expect(await shop.requests('getSalesInfo')).toHaveLength(1));
  expect(await shop.requests('getProducts')).toEqual([]);

  act(reportPicture);
  await waitFor(async () => expect(await shop.requests('getProducts')).toHaveLength(1));
  await waitFor(async () => expect(await shop.requests('getSearchSuggestion')).toHaveLength(1));
  expect(await shop.requests('getSearchSuggestion')).toMatchObject([
    { variables: { gender: 'women', country: 'ca' } },
  ]);
});
