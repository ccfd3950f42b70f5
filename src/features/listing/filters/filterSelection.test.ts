/*
 * Checks how the selection of the filter sheet starts and changes. The table applies one change to
 * a list of filters and compares the result, with names from a link still waiting. The later tests
 * cover turning those names into filters and filling the sheet from a listing. The shared filters
 * differ in kind, level and type of id, because these decide what counts as the same filter and
 * when tags are lost.
 */
import { EFilterType } from '../../../base/enums';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { changeSelection, type SelectionChange, seedSelection } from './filterSelection';

const { BRANDS, CATEGORIES, COLORS, SIZES, TAGS } = EFilterType;
/**
 * Leaves out the `level` key when there is none, as the code under test does.
 */
const item = (type: EFilterType, id: number | string, level?: number): FilterItem => ({
  id,
  title: `${type} ${id}`,
  type,
  ...(level && { level }),
});
const brand = item(BRANDS, 12);
/**
 * Level 4 is the level whose removal also removes the tags. The wider category below has level 3
 * and leaves them.
 */
const boots = item(CATEGORIES, 31, 4);
const shoes = item(CATEGORIES, 3, 3);
/**
 * Has the id of the brand above, but as a string and for another kind.
 */
const leather = item(TAGS, '12');
const waiting = { brands: ['acme'] };

test.each<[string, FilterItem[], SelectionChange, FilterItem[]]>([
  ['a new filter is added last', [brand], { type: 'add', items: [shoes] }, [brand, shoes]],
  [
    'a filter is added without its children',
    [],
    { type: 'add', items: [{ ...shoes, data: [boots] }] },
    [shoes],
  ],
  [
    'a filter of another kind with the same id stays',
    [brand, item(SIZES, 12), item(BRANDS, '12')],
    { type: 'remove', item: brand },
    [item(SIZES, 12), item(BRANDS, '12')],
  ],
  [
    'tags are removed with their category',
    [boots, leather, brand],
    { type: 'remove', item: boots },
    [brand],
  ],
  [
    'tags stay when a wider category is removed',
    [shoes, leather],
    { type: 'remove', item: shoes },
    [leather],
  ],
  [
    'tags stay if the removed category was not chosen',
    [shoes, leather],
    { type: 'remove', item: boots },
    [shoes, leather],
  ],
])('%s', (_case, items, change, expected) => {
  // These changes must leave the waiting names untouched.
  expect(changeSelection({ items, waiting }, change)).toEqual({ items: expected, waiting });
});

test('names in a link become filters once, and clearing removes the remaining names', () => {
  // The brand is already chosen, so naming it again must not add it twice.
  const before = { items: [brand], waiting: { brands: ['acme'], categories: ['shoes'] } };
  const named = changeSelection(before, {
    type: 'name',
    kind: 'brands',
    items: [brand, item(BRANDS, 13)],
  });
  // Only the brands stop waiting. The categories keep their names until they are resolved
  // themselves.
  expect(named).toEqual({
    items: [brand, item(BRANDS, 13)],
    waiting: { brands: undefined, categories: ['shoes'] },
  });
  expect(changeSelection(named, { type: 'clear' })).toEqual({ items: [], waiting: {} });
});

test('the sheet starts with all filters of the listing, named by the catalogue if possible', () => {
  // Brand '12' is a string here and must become the number 12 before its name can be found. Brand
  // 99 and category 77 are unknown to the catalogue and keep their titles, and 77 its level.
  // `salesOnly` isn't a list of filters and adds nothing.
  const filters = {
    brands: [item(BRANDS, '12'), item(BRANDS, 99)],
    categories: [item(CATEGORIES, 3), item(CATEGORIES, 77, 4)],
    colors: [item(COLORS, 'navy')],
    tags: [leather],
    salesOnly: true,
  };
  // Category 3 is a child of a root, so its level is 2 + 1 = 3, although the listing gives none.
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
  // Without metadata no filter is lost: two brands, two categories, one colour and one tag remain.
  expect(seedSelection(filters, { brands: undefined, categories: undefined })).toHaveLength(6);
});
