/*
 * Checks how facets, the values that the catalogue offers, become the options of the filter sheet.
 * The cases cover grouping brands by letter, pruning the category tree, naming colours and sizes,
 * and sorting tags. The inputs mix in empty names, missing names and values without a facet, since
 * these decide what is dropped and what stays.
 */
import { EFilterType } from '../../../base/enums';
import type { CategoryRecord } from '../../../platform/catalogueMetadata/contract';
import {
  getBrandFiltersByFacets,
  getCategoryFiltersByFacets,
  getFiltersByFacets,
  getTagFiltersByFacets,
} from './facetOptions';

/**
 * Reduces options to their titles, so that a case can compare order and content at once.
 */
const titles = (items: readonly { title: string }[]) => items.map(({ title }) => title);
const category = (id: number, ...children: CategoryRecord[]): CategoryRecord => ({
  id,
  name: `category ${id}`,
  seoKeyword: {},
  children,
});

test('designers are grouped by their first letter without accents, in the order of the names', () => {
  // The position in this list is the brand's id. An empty name still gets a facet and is expected
  // under '#'.
  const names = ['12 Lines', 'Éclat', 'Eider', 'Łąka', 'Østra', 'Ærø', '高峰', '', 'Gone'];
  const brandNames = names.map((name, id) => ({ id, name }));
  // 'Gone' has no facet, so no section for G may appear.
  const facets = names.flatMap((name, id) => (name === 'Gone' ? [] : [{ id }]));

  const sections = getBrandFiltersByFacets({ brandNames, facets });

  expect(sections.map(({ title, data = [] }) => [title, titles(data)])).toEqual([
    ['#', ['12 Lines', '高峰', '']],
    ['E', ['Éclat', 'Eider']],
    ['L', ['Łąka']],
    ['O', ['Østra']],
    ['A', ['Ærø']],
  ]);
  expect(getBrandFiltersByFacets({ brandNames, facets: undefined })).toEqual([]);
});

test('a category without products is left out with everything below it', () => {
  const categoryNames = [
    category(1, category(11, category(111)), category(12, category(121), category(122))),
    category(2, category(21)),
  ];
  // Category 11 has no facet, so 111 must disappear with it, although 111 is listed here directly
  // below 1. Category 121 is missing as well, which leaves the path 1, 12, 122.
  const facets = [{ id: 1, children: [{ id: 12, children: [{ id: 122 }] }, { id: 111 }] }];

  expect(getCategoryFiltersByFacets({ categoryNames, facets })).toEqual([
    expect.objectContaining({
      id: 1,
      level: 2,
      data: [
        expect.objectContaining({
          id: 12,
          level: 3,
          data: [expect.objectContaining({ id: 122, level: 4, data: [] })],
        }),
      ],
    }),
  ]);
});

// 'UNI' is an ordinary name among colours, but is left out as a size. Empty keys are dropped for
// both kinds.
test.each([
  [EFilterType.COLORS, ['light blue', 'NAVY', '', 'UNI'], ['Light blue', 'Navy', 'Uni']],
  [EFilterType.SIZES, ['XS', 'UNI', '', '38'], ['XS', '38']],
] as const)('%s: %j are offered as %j', (type, keys, expected) => {
  expect(
    titles(
      getFiltersByFacets(
        type,
        keys.map((key) => ({ key })),
      ),
    ),
  ).toEqual(expected);
});

test('tags are sorted by their names in the current language', () => {
  // Without an English name the whole name is null, which gives the empty title expected below.
  const tag = (id: string, en?: string) => ({ id, name: en ? { en } : null });
  const tags = [
    { ...tag('1', 'alpha'), children: [tag('11', 'wool'), tag('12', 'Silk')] },
    tag('2', 'Zeta'),
    tag('3'),
  ];
  const groups = getTagFiltersByFacets('en', tags);
  // Capitals come before small letters in character codes, so 'Zeta' precedes 'alpha', and the
  // empty title is first.
  expect(titles(groups)).toEqual(['', 'Zeta', 'alpha']);
  // The children of 'alpha', now the last group, are sorted by the same rule.
  expect(titles(groups[2]?.data ?? [])).toEqual(['Silk', 'wool']);
});
