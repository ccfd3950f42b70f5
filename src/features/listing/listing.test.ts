import { EFilterType, Gender } from '../../base/enums';
import { OrderByField, OrderByOption } from '../../data/catalogue/generated';
import type { FilterItem, ProductListingParams } from '../../data/catalogue/listingParams';
import { SaleType } from '../../data/commerce/generated';
import { unknownSalesPeriod } from '../../data/prices/salesPeriods';
import { changeListing, type ListingChange } from './changeListing';
import { type ListingFacts, deriveListing } from './listing';

const { Asc, Desc } = OrderByOption;
const { BRANDS, CATEGORIES, COLORS, SIZES, TAGS } = EFilterType;

const byPosition = { field: OrderByField.Position, direction: Desc };
const byMarkdown = { field: OrderByField.Markdown, direction: Desc, version: '2_0' };
const byPrice = { field: OrderByField.Price, direction: Asc };
const byDiscount = { field: OrderByField.Discount, direction: Desc };

const catalogue = {
  brands: { women: [{ id: 12, name: 'Calder Wick', seoKeyword: { en: 'calder-wick' } }], men: [] },
  categories: {
    women: [
      {
        id: 3,
        name: 'Chaussures',
        seoKeyword: { en: 'shoes', fr: 'chaussures' },
        children: [{ id: 31, name: 'Bottes', seoKeyword: { en: 'boots', fr: 'bottes' } }],
      },
    ],
  },
};

const publicSale = {
  isCurrenlyInSalesPeriod: true,
  isCurrenlyInPrivateSalesPeriod: false,
  isUserEligibleForPrivateSales: false,
  salesOrPrivateSalesEnabled: true,
};
const bothSales = { ...publicSale, isCurrenlyInPrivateSalesPeriod: true };
const noSale = {
  ...publicSale,
  isCurrenlyInSalesPeriod: false,
  salesOrPrivateSalesEnabled: false,
};

const guest: ListingFacts = {
  preferredGender: null,
  isLoggedIn: false,
  period: publicSale,
  catalogue,
  markdownSort: byMarkdown,
};
const member = { ...guest, isLoggedIn: true };
const eligible = { ...member, period: { ...bothSales, isUserEligibleForPrivateSales: true } };

const item = (
  type: EFilterType,
  id: number | string,
  title: string,
  level?: number,
): FilterItem => ({
  id,
  title,
  type,
  ...(level && { level }),
});

describe('the department', () => {
  it.each([
    [{}, null, Gender.Women],
    [{}, Gender.Men, Gender.Men],
    [{ gender: Gender.EverythingElse }, Gender.Men, Gender.EverythingElse],
  ])('of %p for a customer who prefers %p is %p', (params, preferredGender, gender) => {
    expect(deriveListing(undefined, params, { ...guest, preferredGender }).gender).toBe(gender);
  });
});

describe('sales', () => {
  const none = { sale: false, privateSale: false };
  const sale = { sale: true, privateSale: false };
  const privateSale = { sale: false, privateSale: true };

  it.each<[string, ProductListingParams, ListingFacts, typeof none]>([
    ['no sale', {}, eligible, none],
    ['a ticked box', { filters: { salesOnly: true } }, guest, sale],
    [
      'a sale type has priority over the boxes',
      { filters: { saleType: SaleType.None, salesOnly: true }, sale: '1' },
      guest,
      none,
    ],
    ['markdowns', { filters: { saleType: SaleType.Markdown } }, guest, sale],
    ['a sale link', { sale: '1' }, guest, sale],
    ['a link to a private sale, for a guest', { sale: '1', 'private-sale': '1' }, guest, sale],
    [
      'a link to a private sale, for an invited member',
      { 'private-sale': '1' },
      eligible,
      privateSale,
    ],
    ['a link to a private sale, for another member', { 'private-sale': '1' }, member, none],
    [
      'a ticked private sale, for another member',
      { filters: { privateSalesOnly: true } },
      member,
      none,
    ],
    [
      'a ticked box after the end of the sale',
      { filters: { salesOnly: true } },
      { ...guest, period: noSale },
      none,
    ],
    ['a sale link after the end of the sale', { sale: '1' }, { ...guest, period: noSale }, none],
    [
      'a sale type after the end of the sale',
      { filters: { saleType: SaleType.All } },
      { ...guest, period: noSale },
      none,
    ],
    [
      'a sale link before the dates are known',
      { sale: '1' },
      { ...guest, period: unknownSalesPeriod },
      sale,
    ],
    [
      'a link to a private sale before the account is known',
      { 'private-sale': '1' },
      { ...guest, period: bothSales, isLoggedIn: undefined },
      sale,
    ],
  ])('%s', (_name, params, facts, expected) => {
    expect(deriveListing(undefined, params, facts)).toMatchObject({
      sales: expected,
      asksForLogin: false,
    });
  });

  it('sends a guest to the login during a private sale, and lists the sale behind it', () => {
    const params = { 'private-sale': '1', filters: { salesOnly: false } };
    const listing = deriveListing(undefined, params, { ...guest, period: bothSales });
    expect(listing).toMatchObject({ sales: none, asksForLogin: true });
    expect(listing.missingInRoute).toEqual({
      'private-sale': undefined,
      filters: { salesOnly: false, saleType: SaleType.Private },
    });
  });

  it('does not open the login again after a guest has closed it', () => {
    const params = { 'private-sale': '1', referringScreen: 'LoginRegister' };
    const listing = deriveListing(undefined, params, { ...guest, period: bothSales });
    expect(listing.asksForLogin).toBe(false);
  });
});

describe('a link', () => {
  const link = {
    localization: 'fr-ca',
    brands: ['12', 'calder-wick'],
    categories: ['bottes'],
    colors: ['Black', 'navy'],
    sizes: ['xs', 'uni'],
    sale: '1',
    sort: { attribute: 'price-asc', timestamp: 1 },
    filters: { tags: [item(TAGS, 5, 'Suede')] },
  };
  const colors = [item(COLORS, 'black', 'Black'), item(COLORS, 'navy', 'navy')];
  const sizes = [item(SIZES, 'XS', 'xs')];

  it('becomes filters at once, but its brands and categories wait for the catalogue', () => {
    const early = deriveListing(undefined, link, { ...guest, catalogue: undefined });
    expect(early.params).toMatchObject({
      filters: { colors, sizes, tags: link.filters.tags },
      colors: undefined,
      sizes: undefined,
      brands: link.brands,
      categories: link.categories,
    });
    expect(early).toMatchObject({ sales: { sale: true }, sort: { orderBy: byPrice } });

    const late = deriveListing(early.sort, early.params, guest);
    expect(late.missingInRoute).toEqual({
      brands: undefined,
      categories: undefined,
      filters: {
        colors,
        sizes,
        tags: link.filters.tags,
        // 'calder-wick' is not found: the brand has no name in French links.
        brands: [item(BRANDS, 12, 'Calder Wick')],
        categories: [item(CATEGORIES, 31, 'Bottes')],
      },
    });
    expect(late.sort).toBe(early.sort);
    expect(deriveListing(late.sort, late.params, guest).missingInRoute).toBeUndefined();
  });

  it('keeps names that the catalogue lacks, and does not change the route for them', () => {
    const listing = deriveListing(undefined, { brands: ['nobody', ''] }, guest);
    expect(listing.missingInRoute).toBeUndefined();
  });
});

describe('the sort', () => {
  const relatedBrands = [{ id: 12, name: 'Calder Wick' }];
  const saleOnly = { filters: { salesOnly: true } };
  const relevance = undefined;

  it.each<[string, ProductListingParams[], unknown]>([
    ['newest first', [{}], byPosition],
    ['markdowns first in a sale', [saleOnly], byMarkdown],
    ['as the route says', [{ orderBy: byPrice }], byPrice],
    [
      'by relevance in a search, whatever the route says',
      [{ query: 'boots', orderBy: byPrice }],
      relevance,
    ],
    ['by relevance in a search from a link', [{ q: 'boots' }], relevance],
    ['newest first in related brands', [{ query: 'boots', relatedBrands }], byPosition],
    [
      'newest first for a link with an unknown sort',
      [{ sort: { attribute: 'colour-asc', timestamp: 1 } }],
      byPosition,
    ],
    ['markdowns first after the sale box is ticked', [{}, saleOnly], byMarkdown],
    ['newest first after the sale box is unticked', [saleOnly, {}], byPosition],
    [
      'newest first instead of by discount after the sale box is unticked',
      [{ ...saleOnly, orderBy: byDiscount }, { orderBy: byDiscount }],
      byPosition,
    ],
    ['still by relevance after a search is removed', [{ query: 'boots' }, {}], relevance],
    [
      'by relevance after a search begins',
      [{ orderBy: byPrice }, { orderBy: byPrice, query: 'boots' }],
      relevance,
    ],
  ])('%s', (_name, steps, expected) => {
    const listing = steps.reduce<ReturnType<typeof deriveListing> | undefined>(
      (previous, params) => deriveListing(previous?.sort, params, guest),
      undefined,
    );
    expect(listing?.sort.orderBy).toEqual(expected);
  });

  it("keeps the customer's choice until the route sets a sort again, even the same one", () => {
    const params = { sort: { attribute: 'price-asc', timestamp: 1 } };
    const { sort } = deriveListing(undefined, params, guest);
    const chosen = { ...sort, orderBy: byDiscount };
    const kept = deriveListing(chosen, { ...params, filters: { salesOnly: true } }, guest);
    expect(kept.sort.orderBy).toBe(byDiscount);
    const again = { sort: { attribute: 'price-asc', timestamp: 2 } };
    expect(deriveListing(kept.sort, again, guest).sort.orderBy).toEqual(byPrice);
  });
});

describe('a change by the customer', () => {
  const boots = item(CATEGORIES, 31, 'Boots', 3);
  const chelsea = item(CATEGORIES, 311, 'Chelsea', 4);
  const brand = item(BRANDS, 12, 'Calder Wick');
  const colour = item(COLORS, 'black', 'Black');
  const tag = item(TAGS, 5, 'Suede');
  const filters = {
    brands: [brand],
    categories: [boots, chelsea],
    colors: [colour],
    sizes: [item(SIZES, 'XS', 'XS')],
    tags: [tag],
    salesOnly: true,
    privateSalesOnly: false,
    saleType: SaleType.All,
  };
  const params = { filters, query: 'boots', q: 'boots', relatedBrands: [], sale: '1' };

  it.each<[string, ListingChange, Partial<ProductListingParams>]>([
    [
      'of department keeps the filters that every department has',
      { type: 'gender', gender: Gender.Men },
      {
        gender: Gender.Men,
        query: 'boots',
        filters: { brands: [brand], colors: [colour], salesOnly: true, saleType: SaleType.All },
      },
    ],
    [
      'of the sale box',
      { type: 'sales', sales: { sale: false, privateSale: false } },
      { filters: { ...filters, salesOnly: false, saleType: SaleType.None } },
    ],
    [
      'that removes a tagged category also removes its tags',
      { type: 'removeFilter', item: chelsea },
      { filters: { ...filters, categories: [boots], tags: [] } },
    ],
    [
      'that removes another category keeps the tags',
      { type: 'removeFilter', item: boots },
      { filters: { ...filters, categories: [chelsea] } },
    ],
    [
      'that removes the search',
      { type: 'removeSearch' },
      { query: undefined, q: undefined, relatedBrands: undefined },
    ],
  ])('%s', (_name, change, expected) => {
    expect(changeListing(params, change)).toEqual(expected);
  });

  it('that removes everything also removes the filters of a link', () => {
    const relatedBrands = [{ id: 12, name: 'Calder Wick' }];
    const searched = { ...params, relatedBrands };
    const cleared = { ...searched, ...changeListing(searched, { type: 'removeAll' }) };
    expect(deriveListing(undefined, cleared, guest)).toMatchObject({
      sales: { sale: false },
      searchText: undefined,
      params: { filters: undefined, query: undefined, relatedBrands: undefined },
    });
  });
});
