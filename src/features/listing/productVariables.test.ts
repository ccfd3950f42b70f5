import { EFilterType, Gender } from '../../base/enums';
import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import { SaleType } from '../../data/commerce/generated';
import { getFilters } from './filters/filterQuery';
import {
  buildPersonalizedVariables,
  buildProductVariables,
  type Shopper,
} from './productVariables';

const shopper: Shopper = {
  country: 'ca',
  language: 'en',
  languageSelector: ['en'],
  customerId: 0,
  privateSaleTags: [],
  isEligibleForPrivateSales: false,
  isSaleSilent: false,
};
const invited = { ...shopper, privateSaleTags: ['vip', 'gold'], isEligibleForPrivateSales: true };
const silent = { ...shopper, isSaleSilent: true };
const discountPrice = { name: 'vip,gold', gt: 0 };

const brands = [{ id: 3, title: 'Acme', type: EFilterType.BRANDS }];
const colors = [{ id: 'Black', title: 'Black', type: EFilterType.COLORS }];

const whereOf = (
  filters: Parameters<typeof getFilters>[0],
  of: Shopper = shopper,
  relatedBrands: string[] = [],
) =>
  buildProductVariables({ gender: Gender.Men, filters: getFilters(filters), relatedBrands }, of)
    .where;

const stock = whereOf({});

describe('the catalogue is asked', () => {
  it.each([
    [
      'for chosen brands rather than related ones',
      whereOf({ brands, colors }, shopper, ['Acme', 'Calder Wick']),
      [{ brandId: { in: ['3'] }, primaryColor: { in: ['black'] } }],
    ],
    [
      'for related brands',
      whereOf({}, shopper, ['Acme', 'Calder Wick']),
      [{ brandName: { in: ['Acme', 'Calder Wick'] } }],
    ],
    ['for a sale', whereOf({ saleType: SaleType.Markdown }), [{ salePrice: { gt: 0 } }]],
    [
      'for a sale with the customer’s own prices',
      whereOf({ salesOnly: true }, invited),
      [{ salePrice: { gt: 0 } }, { discountPrice }],
    ],
    [
      'for a sale without a private one that has not begun',
      whereOf({ salesOnly: true }, { ...invited, isEligibleForPrivateSales: false }),
      [{ salePrice: { gt: 0 } }],
    ],
    ['for a private sale', whereOf({ privateSalesOnly: true }, invited), [{ discountPrice }]],
    ['for a private sale without an invitation', whereOf({ privateSalesOnly: true }), [{}]],
    ['for everything but a silent sale', whereOf({}, silent), [{ salePrice: { exists: false } }]],
    ['for a silent sale', whereOf({ salesOnly: true }, silent), [{ salePrice: { gt: 0 } }]],
  ])('%s', (_name, where, expected) => {
    expect(where).toEqual(expected.map((clause) => ({ ...[stock].flat()[0], ...clause })));
  });

  it('in the order and version of the sort, and without one by relevance', () => {
    const question = { filters: getFilters({}), relatedBrands: [], query: 'boots' };
    const orderBy = { field: OrderByField.Price, direction: OrderByOption.Asc };
    expect(buildProductVariables(question, shopper).sort).toEqual({});
    expect(buildProductVariables({ ...question, orderBy }, invited).sort).toEqual({
      orderBy: [{ ...orderBy, version: '1_0', privateSaleNames: ['vip', 'gold'] }],
    });
    const versioned = { ...orderBy, version: '2_0' };
    expect(buildProductVariables({ ...question, orderBy: versioned }, shopper).sort).toMatchObject({
      orderBy: [{ version: '2_0' }],
    });
  });
});

it('recommendations are asked for the customer, in the words of the commerce API', () => {
  const question = {
    gender: Gender.EverythingElse,
    filters: getFilters({ colors, saleType: SaleType.All }),
    relatedBrands: [],
  };
  expect(buildPersonalizedVariables(question, { ...shopper, customerId: 7 })).toMatchObject({
    gender: 'everythingElse',
    colors: ['Black'],
    saleType: SaleType.All,
    sort: 'recommendation-desc',
    customerId: 7,
  });
});
