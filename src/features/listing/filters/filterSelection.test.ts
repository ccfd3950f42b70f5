import { EFilterType } from '../../../base/enums';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { changeSelection, type SelectionChange, seedSelection } from './filterSelection';

const { BRANDS, CATEGORIES, COLORS, SIZES, TAGS } = EFilterType;
const item = (type: EFilterType, id: number | string, level?: number): FilterItem => ({
  id,
  title: `${type} ${id}`,
  type,
  ...(level && { level }),
});
const brand = item(BRANDS, 12);
const boots = item(CATEGORIES, 31, 4);
const shoes = item(CATEGORIES, 3, 3);
const leather = item(TAGS, '12');
const waiting = { brands: ['acme'] };

test.each<[string, FilterItem[], SelectionChange, FilterItem[]]>([
  ['a choice is added last', [brand], { type: 'add', items: [shoes] }, [brand, shoes]],
  [
    'nothing of the list around a value is kept',
    [],
    { type: 'add', items: [{ ...shoes, data: [boots] }] },
    [shoes],
  ],
  [
    'an equal id of another kind stays',
    [brand, item(SIZES, 12), item(BRANDS, '12')],
    { type: 'remove', item: brand },
    [item(SIZES, 12), item(BRANDS, '12')],
  ],
  [
    'tags go with their category',
    [boots, leather, brand],
    { type: 'remove', item: boots },
    [brand],
  ],
  ['tags outlive a wider category', [shoes, leather], { type: 'remove', item: shoes }, [leather]],
  [
    'tags outlive the clearing of a category that was not chosen',
    [shoes, leather],
    { type: 'remove', item: boots },
    [shoes, leather],
  ],
])('%s', (_case, items, change, expected) => {
  expect(changeSelection({ items, waiting }, change)).toEqual({ items: expected, waiting });
});

test('words of a link become choices once, and clearing forgets them', () => {
  const before = { items: [brand], waiting: { brands: ['acme'], categories: ['shoes'] } };
  const named = changeSelection(before, {
    type: 'name',
    kind: 'brands',
    items: [brand, item(BRANDS, 13)],
  });
  expect(named).toEqual({
    items: [brand, item(BRANDS, 13)],
    waiting: { brands: undefined, categories: ['shoes'] },
  });
  expect(changeSelection(named, { type: 'clear' })).toEqual({ items: [], waiting: {} });
});

test('the sheet starts with all filters of the listing, named where the catalogue knows them', () => {
  const filters = {
    brands: [item(BRANDS, '12'), item(BRANDS, 99)],
    categories: [item(CATEGORIES, 3), item(CATEGORIES, 77, 4)],
    colors: [item(COLORS, 'navy')],
    tags: [leather],
    salesOnly: true,
  };
  const names = {
    brands: [{ id: 12, name: 'Acme', seoKeyword: {} }],
    categories: [
      { id: 1, name: 'All', seoKeyword: {}, children: [{ id: 3, name: 'Shoes', seoKeyword: {} }] },
    ],
  };
  expect(seedSelection(filters, names)).toEqual([
    { id: 12, title: 'Acme', type: BRANDS },
    { id: 99, title: 'brands 99', type: BRANDS },
    { id: 3, title: 'Shoes', type: CATEGORIES, level: 3 },
    { id: 77, title: 'categories 77', type: CATEGORIES, level: 4 },
    item(COLORS, 'navy'),
    leather,
  ]);
  expect(seedSelection(filters, { brands: undefined, categories: undefined })).toHaveLength(6);
});
