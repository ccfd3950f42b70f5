import { EFilterType, Gender } from '../../../base/enums';
import { buildFacetVariables } from './facetVariables';

const question: Parameters<typeof buildFacetVariables>[0] = {
  selection: [],
  sale: {},
  gender: Gender.Men,
  query: 'boots',
  country: 'ca',
  language: 'fr',
  privateSaleTags: ['vip', 'early'],
  isSilentSaleEnabled: false,
  includeTags: false,
};
const where = (changes: Partial<typeof question>) =>
  buildFacetVariables({ ...question, ...changes }).where;

test('the facets are counted for what is chosen of each kind', () => {
  const selection = [
    { id: 12, title: 'Acme', type: EFilterType.BRANDS },
    { id: 'Navy', title: 'Navy', type: EFilterType.COLORS },
    { id: 9, title: 'Zoe', type: EFilterType.BRANDS },
    { id: 't1', title: 'Wool', type: EFilterType.TAGS },
    { id: 't2', title: 'Warm', type: EFilterType.TAGS },
  ];
  expect(buildFacetVariables({ ...question, selection, includeTags: true })).toMatchObject({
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

test.each([
  ['any price', {}, {}],
  ['a sale', { sale: { salesOnly: true } }, { salePrice: { gt: 0 } }],
  [
    'a private sale',
    { sale: { privateSalesOnly: true }, isSilentSaleEnabled: true },
    { discountPrice: { gt: 0, name: 'vip,early' } },
  ],
  [
    'a private sale to which nobody is invited',
    { sale: { privateSalesOnly: true }, privateSaleTags: [] },
    {},
  ],
  [
    'no sale while one is kept silent',
    { isSilentSaleEnabled: true },
    { salePrice: { exists: false } },
  ],
])('%s', (_case, changes, expected) => {
  expect(where(changes)).toEqual({ ...where({}), ...expected });
});
