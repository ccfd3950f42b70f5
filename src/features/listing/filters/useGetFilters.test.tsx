import { act, renderHook, waitFor } from '@testing-library/react-native';

import { openTestShop } from '../../../../local/testShop';
import { EFilterType, Gender } from '../../../base/enums';
import type { AllCategoriesAndBrands } from '../../../platform/catalogueMetadata/contract';
import { TestProviders } from '../../../state/testProviders';
import type { Facets } from '../departmentFacets';
import { useGetFilters } from './useGetFilters';

const shop = openTestShop();

const names: AllCategoriesAndBrands = {
  brands: { women: [{ id: 12, name: 'Acme', seoKeyword: { en: 'acme', fr: 'acmee' } }] },
  categories: {
    women: [
      {
        id: 1,
        name: 'Clothing',
        seoKeyword: {},
        children: [{ id: 2, name: 'Coats', seoKeyword: { fr: 'manteaux' } }],
      },
    ],
  },
};
const none: Required<Omit<Facets, 'tags'>> = { brands: [], categories: [], colors: [], sizes: [] };
const sizes = (...keys: string[]) => ({
  ...none,
  sizes: keys.map((key) => ({ __typename: 'Metadata', key, productCount: 1 })),
});
const answer = (metadata: object) => ({
  operation: 'getFacets',
  data: { getFacets: { metadata } },
});

const open = async (allCategoriesAndBrands?: AllCategoriesAndBrands) => {
  const shown = renderHook(
    (catalogue: { names?: AllCategoriesAndBrands }) =>
      useGetFilters({
        defaultFilters: {},
        gender: Gender.Women,
        allCategoriesAndBrands: catalogue.names,
        allCategoriesAndBrandsFacets: undefined,
        waitingLinks: { localization: 'fr-ca', brands: ['acmee'], categories: ['manteaux', 'x'] },
      }),
    { wrapper: TestProviders, initialProps: { names: allCategoriesAndBrands } },
  );
  await waitFor(() => expect(shown.result.current?.loading).toBe(false));
  return shown;
};

test('names in a link become chosen filters when the catalogue has loaded', async () => {
  await shop.answerNext({ ...answer(none), times: 0 });
  const { result, rerender } = await open();
  expect(result.current.allSelectedFilters).toEqual([]);
  expect(result.current.waiting).toMatchObject({ brands: ['acmee'] });

  rerender({ names });
  expect(result.current.allSelectedFilters).toMatchObject([
    { id: 12, title: 'Acme' },
    { id: 2, title: 'Coats', level: 3 },
  ]);
  expect(result.current.waiting).toEqual({ localization: 'fr-ca' });
});

test('sizes are offered for a chosen category, and stay after a failed request', async () => {
  await shop.answerNext(answer(sizes('36', 'XL', 'M')));
  const { result } = await open();
  const offered = () => result.current.filters.sizes.map(({ title }) => title);
  const add = (id: number, type: EFilterType, level?: number) =>
    act(async () => result.current.addSelectedFilter({ id, title: 'Any', type, level }));

  await shop.answerNext({ ...answer(sizes('36', 'UNI')), delay: 50 });
  await add(2, EFilterType.CATEGORIES, 3);
  expect(offered()).toEqual([]);
  await waitFor(() => expect(offered()).toEqual(['36']));

  await shop.answerNext({ operation: 'getFacets', refusal: { message: 'No' } });
  await add(12, EFilterType.BRANDS);
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(offered()).toEqual(['36']);
  expect(result.current.selectedFilters.brands).toHaveLength(1);
});
