import { EFilterType, Gender } from '../../../base/enums';
import { OrderByField, OrderByOption } from '../../../data/catalogue/generated';
import { SaleType } from '../../../data/commerce/generated';
import { getBannerType } from './openWidget';
import { parseShopArgs } from './parseShopArgs';

const plain = {
  title: 'Coats',
  gender: 'women',
  brands: null,
  categories: null,
  sort: null,
  query: null,
  salesOnly: null,
  saleType: null,
};
const open = (widget: Partial<Parameters<typeof parseShopArgs>[0]['widget']>, isEligible = false) =>
  parseShopArgs({ isUserEligibleForPrivateSales: isEligible, widget: { ...plain, ...widget } });

it('opens the listing that a widget describes', () => {
  const widget = {
    gender: 'everythingElse',
    brands: [{ id: 7, name: 'Aldervane', seoKeyword: 'aldervane' }],
    categories: [{ id: 130, name: 'Coats' }],
    sort: 'price-asc',
    query: 'wool',
    salesOnly: true,
    saleType: SaleType.Markdown,
  };
  expect(open(widget)).toEqual({
    nested: true,
    orderBy: { field: OrderByField.Price, direction: OrderByOption.Asc },
    gender: Gender.EverythingElse,
    filters: {
      brands: [{ id: 7, title: 'Aldervane', type: EFilterType.BRANDS }],
      categories: [{ id: 130, title: 'Coats', type: EFilterType.CATEGORIES }],
      salesOnly: true,
      privateSalesOnly: false,
      saleType: SaleType.Markdown,
    },
    query: 'wool',
  });
});

test.each([
  ['trending', { field: OrderByField.Trending, direction: OrderByOption.Desc }, 'wool'],
  ['popularity-desc', { field: OrderByField.Trending, direction: OrderByOption.Desc }, 'wool'],
  ['recommendation', { field: OrderByField.NewArrivals, direction: OrderByOption.Desc }, 'wool'],
  ['relevancy', undefined, 'Coats'],
  ['relevancy-desc', undefined, 'Coats'],
  ['alphabet-asc', undefined, 'wool'],
])('sorted by "%s"', (sort, orderBy, query) => {
  expect(open({ sort, query: 'wool' })).toMatchObject({ orderBy, query });
});

test.each([
  [true, false, { salesOnly: true, privateSalesOnly: false }],
  [true, true, { salesOnly: false, privateSalesOnly: true }],
  [false, true, { salesOnly: false, privateSalesOnly: false }],
])('a sale widget (%s) for an invited customer (%s)', (salesOnly, isInvited, sales) => {
  expect(open({ salesOnly }, isInvited).filters).toMatchObject(sales);
});

it('sets no filter for designers and an empty one for categories if a widget names none', () => {
  expect(open({ brands: [] }).filters).toMatchObject({ brands: undefined, categories: [] });
  expect(open({ gender: 'constructor' }).gender).toBeUndefined();
});

test.each([
  [true, 'everythingElse', 'private_sale'],
  [false, 'women', 'other'],
  [null, 'everythingElse', 'everything_else'],
])('a hero of the sale (%s) for %s is reported as %s', (salesOnly, gender, type) => {
  expect(getBannerType({ salesOnly, gender })).toBe(type);
});
