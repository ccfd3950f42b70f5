/*
 * Checks the request for facets that is built from a selection, the sale checkboxes and the
 * shopper. One case compares a request with several kinds of filters, and the table below it
 * covers the conditions for prices and related brands. Both start from the same neutral query and
 * shopper, so each case states only what it changes.
 */
import { EFilterType, Gender } from '../../../base/enums';
import { noSales } from '../saleCheckboxes';
import { buildFacetVariables } from './facetVariables';

/**
 * The neutral query: nothing is chosen, no sale is ticked and there are no related brands.
 */
const facetQuery: Parameters<typeof buildFacetVariables>[0] = {
  selection: [],
  sales: noSales,
  relatedBrands: [],
  gender: Gender.Men,
  query: 'boots',
  includeTags: false,
};
const shopper = {
  country: 'ca',
  language: 'fr',
  privateSaleTags: ['vip', 'early'],
  isSaleSilent: false,
};
/**
 * Lays the changes over the defaults and returns only the product conditions.
 */
const where = (changes: Partial<typeof facetQuery>, of: Partial<typeof shopper> = {}) =>
  buildFacetVariables({ ...facetQuery, ...changes }, { ...shopper, ...of }).where;

test('the request for facets includes the chosen filters of each kind', () => {
  // The kinds are interleaved on purpose: brands 12 and 9 must be collected in the order of choice
  // and sent as strings. Two tags must both match, hence `andIn`, and kinds without a choice give
  // an empty condition.
  const selection = [
    { id: 12, title: 'Acme', type: EFilterType.BRANDS },
    { id: 'Navy', title: 'Navy', type: EFilterType.COLORS },
    { id: 9, title: 'Zoe', type: EFilterType.BRANDS },
    { id: 't1', title: 'Wool', type: EFilterType.TAGS },
    { id: 't2', title: 'Warm', type: EFilterType.TAGS },
  ];
  expect(
    buildFacetVariables({ ...facetQuery, selection, includeTags: true }, shopper),
  ).toMatchObject({
    where: {
      gender: { equals: 'men' },
      listableCountry: { in: ['ca'] },
      brandId: { in: ['12', '9'] },
      allCategoryIds: {},
      primaryColor: { in: ['Navy'] },
      size: {},
      tagIds: { andIn: ['t1', 't2'] },
    },
    with: { country: 'ca', lang: 'fr', query: 'boots' },
    includeTags: true,
  });
});

const privateSale = { ...noSales, privateSale: true };

// The last value of each case holds only the conditions that are added to the neutral ones.
test.each([
  ['any price', where({}), {}],
  ['a sale', where({ sales: { ...noSales, sale: true } }), { salePrice: { gt: 0 } }],
  [
    'a private sale',
    where({ sales: privateSale }, { isSaleSilent: true }),
    { discountPrice: { gt: 0, name: 'vip,early' } },
  ],
  [
    'a private sale without an invitation',
    where({ sales: privateSale }, { privateSaleTags: [] }),
    {},
  ],
  [
    'no reduced products during a silent sale',
    where({}, { isSaleSilent: true }),
    { salePrice: { exists: false } },
  ],
  [
    'the related designers of a search',
    where({ relatedBrands: ['Acme', 'Calder Wick'] }),
    { brandName: { in: ['Acme', 'Calder Wick'] } },
  ],
])('%s', (_case, asked, expected) => {
  // Compares the whole clause, so a case also fails when a condition appears that it doesn't list.
  expect(asked).toEqual({ ...where({}), ...expected });
});
