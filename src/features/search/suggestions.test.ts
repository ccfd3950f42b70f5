import { brandOptions, categoryOptions, findSupersets } from './suggestions';

const brand = (id: number, productCount: number | null = 0) => ({
  id,
  name: { en: `Brand ${id}`, fr: `Marque ${id}` },
  productCount,
});
const category = (id: number, productCount: number | null, parents: { id: number }[] | null) => ({
  id,
  name: { en: `Category ${id}` },
  productCount,
  parents,
});

test('at most four designers and categories, in the order of the answer', () => {
  const suggestions = {
    brandCategoryMetadata: [
      { brand: null, categories: null },
      ...[5, 4, 3, 2, 1].map((id) => ({ brand: brand(id), categories: null })),
    ],
    categoryBrandMetadata: [{ category: category(9, 1, null), brands: null }],
  };
  const labels = brandOptions(suggestions, 'fr')?.map(({ label }) => label);
  expect(labels).toEqual(['Marque 5', 'Marque 4', 'Marque 3', 'Marque 2']);
  // The catalogue has no French name for this category.
  expect(categoryOptions(suggestions, 'fr')).toEqual([
    {
      label: 'Category 9',
      params: { filters: { categories: [{ id: 9, title: 'Category 9', type: 'categories' }] } },
    },
  ]);
});

test.each([
  [
    'the largest pairs, with those of a category first among equals',
    [{ category: category(10, 0, [{ id: 1 }]), brands: [brand(1, 7), brand(2, null)] }],
    [{ brand: brand(3), categories: [category(11, 7, []), category(12, 9, [{ id: 1 }])] }],
    [
      [3, 12],
      [1, 10],
    ],
  ],
  [
    'no pair with a root category',
    [{ category: category(10, 0, null), brands: [brand(1, 7)] }],
    [{ brand: brand(3), categories: [category(11, 7, null)] }],
    [],
  ],
])('%s', (_, categoryBrandMetadata, brandCategoryMetadata, expected) => {
  const found = findSupersets({ categoryBrandMetadata, brandCategoryMetadata });
  expect(found.map((superset) => [superset.brand.id, superset.category.id])).toEqual(expected);
});
