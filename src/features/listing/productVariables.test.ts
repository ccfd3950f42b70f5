/*
 * Checks how one listing query becomes a request, either to the catalogue or to the commerce API
 * for recommendations. The same brands, colors and sales are passed to both, because each expects
 * its own form of them. The last table checks which of the two suits a query. Every case starts
 * from the plain query and the guest below and changes only what it is about.
 */
import { EFilterType, Gender } from '../../base/enums';
import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import { SaleType } from '../../data/commerce/generated';
import { getFilters } from './filters/filterQuery';
import {
  buildPersonalizedVariables,
  buildProductVariables,
  isRecommended,
  type ListingQuery,
} from './productVariables';
import { noSales, type SaleCheckboxes } from './saleCheckboxes';
import type { Shopper } from './useShopper';

/**
 * The customer id 0 stands for a guest, who gets no recommendations.
 */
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

/**
 * The number 3 becomes the text '3' for the catalogue, but stays a number for the commerce API.
 */
const brands = [{ id: 3, title: 'Acme', type: EFilterType.BRANDS }];
/**
 * The catalogue is asked for 'black' in lower case, the commerce API for 'Black' as it is.
 */
const colors = [{ id: 'Black', title: 'Black', type: EFilterType.COLORS }];

const listingQuery: ListingQuery = {
  gender: Gender.Men,
  filters: getFilters({}),
  sales: noSales,
  relatedBrands: [],
};
const whereOf = (changes: Partial<ListingQuery>, of: Shopper = shopper) =>
  buildProductVariables({ ...listingQuery, ...changes }, of).where;
/**
 * Without `of`, the undefined is passed on and `whereOf` falls back to the guest.
 */
const whereOfSale = (box: keyof SaleCheckboxes, of?: Shopper) =>
  whereOf({ sales: { ...noSales, [box]: true } }, of);

/**
 * This baseline comes from the tested function itself, so the rows below prove only what a query
 * adds to it, not the stock conditions.
 */
const stock = whereOf({});
const relatedBrands = ['Acme', 'Calder Wick'];

describe('the catalogue is asked', () => {
  it.each([
    [
      'for chosen brands rather than related ones',
      whereOf({ filters: getFilters({ brands, colors }), relatedBrands }),
      [{ brandId: { in: ['3'] }, primaryColor: { in: ['black'] } }],
    ],
    ['for related brands', whereOf({ relatedBrands }), [{ brandName: { in: relatedBrands } }]],
    ['for a sale', whereOfSale('sale'), [{ salePrice: { gt: 0 } }]],
    [
      'for a sale with the customer’s own prices',
      whereOfSale('sale', invited),
      [{ salePrice: { gt: 0 } }, { discountPrice }],
    ],
    [
      'for a sale, but not for a private sale that has not begun',
      whereOfSale('sale', { ...invited, isEligibleForPrivateSales: false }),
      [{ salePrice: { gt: 0 } }],
    ],
    ['for a private sale', whereOfSale('privateSale', invited), [{ discountPrice }]],
    ['for a private sale without an invitation', whereOfSale('privateSale'), [{}]],
    ['for everything but a silent sale', whereOf({}, silent), [{ salePrice: { exists: false } }]],
    ['for a silent sale', whereOfSale('sale', silent), [{ salePrice: { gt: 0 } }]],
  ])('%s', (_name, where, expected) => {
    // `flat` lets the baseline be a single clause or a list of them. The number of expected
    // clauses counts too: an invited customer's sale needs two.
    expect(where).toEqual(expected.map((clause) => ({ ...[stock].flat()[0], ...clause })));
  });

  it('in the order and version of the sort, or by relevance without a sort', () => {
    const orderBy = { field: OrderByField.Price, direction: OrderByOption.Asc };
    expect(buildProductVariables(listingQuery, shopper).sort).toEqual({});
    // A sort without a version gets '1_0', and the customer's tags go along as a list, not joined
    // by commas as in the price condition.
    expect(buildProductVariables({ ...listingQuery, orderBy }, invited).sort).toEqual({
      orderBy: [{ ...orderBy, version: '1_0', privateSaleNames: ['vip', 'gold'] }],
    });
    const versioned = { ...orderBy, version: '2_0' };
    expect(
      buildProductVariables({ ...listingQuery, orderBy: versioned }, shopper).sort,
    ).toMatchObject({
      orderBy: [{ version: '2_0' }],
    });
  });
});

describe('recommendations', () => {
  const sale = { ...noSales, sale: true };
  const member = { ...shopper, customerId: 7 };

  it('are requested for the customer, in the form of the commerce API', () => {
    const filters = getFilters({ brands, colors, saleType: SaleType.All });
    const asked = { ...listingQuery, gender: Gender.EverythingElse, filters, sales: sale };
    expect(buildPersonalizedVariables(asked, member)).toMatchObject({
      gender: 'everythingElse',
      brand: [3],
      colors: ['Black'],
      salesOnly: true,
      saleType: SaleType.All,
      sort: 'recommendation-desc',
      customerId: 7,
    });
    // The filters still ask for `SaleType.All` here, but no box is ticked. The boxes decide, so
    // the result is `SaleType.None`.
    expect(buildPersonalizedVariables({ ...asked, sales: noSales }, member)).toMatchObject({
      salesOnly: false,
      saleType: SaleType.None,
    });
  });

  // A filter that the commerce API doesn't know must rule out recommendations, or products that
  // don't match it would be listed. Related brands rule them out as well.
  it.each([
    ['a member', {}, member, true],
    ['a guest', {}, shopper, false],
    ['a filter that the commerce API knows', { filters: getFilters({ brands }) }, member, true],
    [
      'a filter that the commerce API would ignore',
      { filters: getFilters({ tags: [{ id: 't1', title: 'Wool', type: EFilterType.TAGS }] }) },
      member,
      false,
    ],
    ['related brands', { relatedBrands }, member, false],
  ])('for %s', (_name, changes, of, expected) => {
    // All rows share this sort, so each result depends only on the customer and the changed part
    // of the query.
    const orderBy = { field: OrderByField.NewArrivals, direction: OrderByOption.Desc };
    expect(isRecommended({ ...listingQuery, orderBy, ...changes }, of)).toBe(expected);
  });
});
