/*
 * Checks filters, sorting, counts, paging and search against one small shop of five products. The
 * tests mainly compare product ids, so the expected values can be worked out from the list below.
 * They share the shop, so a test that changes a product has to put it back.
 */
import { shopOf } from '../data/createShop';
import { sampleProduct } from '../data/sampleProduct';
import { tags } from '../data/tags';
import { createProductTest } from './productFilter';
import type { ProductFilter } from './productFilter';
import { listProducts } from './productList';
import type { SortEntry } from './sorting';

const [fit, pattern] = tags;
const wide = [fit, fit?.children[0]].filter((tag) => tag !== undefined);
/**
 * Holds a child from each of two tag groups, which the and-in case with `11` and `22` needs.
 */
const striped = [...wide, pattern, pattern?.children[1]].filter((tag) => tag !== undefined);

/**
 * The products differ in what the cases below test: 2 is reduced, 3 has a private sale and a
 * sold-out size, 4 is men's and sold out, 5 is hidden, reduced and not sold in `jp`.
 */
const shop = shopOf([
  sampleProduct({ id: 1, color: 'black', category: 111, regular: 100, tags: wide }),
  sampleProduct({ id: 2, color: 'red', category: 112, regular: 200, sale: 120, tags: striped }),
  sampleProduct({
    id: 3,
    color: 'black',
    brand: 'Éclisse',
    brandId: 2,
    category: 200,
    sizeKind: 'women-shoe',
    stock: { '38.5': 1, '39': 0 },
    regular: 300,
    privateSales: { vip: 150 },
  }),
  sampleProduct({
    id: 4,
    department: 'men',
    brand: 'Éclisse',
    brandId: 2,
    stock: { M: 0 },
    regular: 50,
  }),
  sampleProduct({
    id: 5,
    department: 'everything-else',
    category: 511,
    isDisplayed: false,
    excludedCountries: ['jp'],
    sizeKind: 'one-size',
    stock: { UNI: 9 },
    regular: 30,
    sale: 10,
    privateSales: { friends: 20 },
  }),
]);

const found = (where: ProductFilter[], country = 'ca') =>
  shop.products.filter(createProductTest(shop, country, where)).map(({ id }) => id);

// Columns: title, `where`, expected ids. `gt` is strict, so product 1 at 100 fails `gt: 100`. A
// private price doesn't count as a sale price, so product 3 is among those never on sale.
test.each<[string, ProductFilter[], number[]]>([
  ['no entry', [], [1, 2, 3, 4, 5]],
  ['equals', [{ gender: { equals: 'women' } }], [1, 2, 3]],
  ['in stock in any size', [{ inStock: { equals: 'true' } }], [1, 2, 3, 5]],
  ['displayed', [{ displayable: { equals: 'true' } }], [1, 2, 3, 4]],
  ['another channel', [{ channel: { equals: 'outlet' } }], []],
  ['sold to the country', [{ listableCountry: { in: ['jp'] } }], [1, 2, 3, 4]],
  [
    'a colour in upper or lower case',
    [{ primaryColor: { in: ['Black'] }, gender: { equals: 'women' } }],
    [1, 3],
  ],
  ['a category with its subcategories', [{ allCategoryIds: { in: ['110'] } }], [1, 2, 4]],
  ['a category without its subcategories', [{ categoryId: { equals: '110' } }], []],
  ['a size in stock', [{ size: { in: ['38.5'] } }], [3]],
  ['a size that is sold out', [{ size: { in: ['39'] } }], []],
  ['and-in requires all values', [{ tagIds: { andIn: ['11', '22'] } }], [2]],
  ['greater than', [{ regularPrice: { gt: 100 } }], [2, 3]],
  ['on sale', [{ salePrice: { gt: 0 } }], [2, 5]],
  ['never on sale', [{ salePrice: { exists: false } }], [1, 3, 4]],
  ['one of several private sales', [{ discountPrice: { name: 'vip,other', gt: 0 } }], [3]],
  ['an empty condition matches everything', [{ brandId: {}, tagIds: {} }], [1, 2, 3, 4, 5]],
  [
    'alternatives',
    [{ salePrice: { gt: 0 } }, { discountPrice: { name: 'vip', gt: 0 } }],
    [2, 3, 5],
  ],
  ['brands by name', [{ brandName: { in: ['Éclisse'] } }], [3, 4]],
])('where: %s', (_, where, ids) => {
  expect(found(where)).toEqual(ids);
});

test('an unknown field is refused', () => {
  // The error comes while the product test is built, before any product is checked, so the call
  // must sit inside a function.
  expect(() => found([{ colour: { equals: 'black' } }])).toThrow('colour');
});

// By price, product 3 counts as 300 until the entry names `vip`, which makes it 150, still above
// product 2 at 120. Discounts rank by share, not amount: product 5 saves 20 of 30, product 2 saves
// 80 of 200. Products without a discount keep the shop's order.
test.each<[string, SortEntry, number[]]>([
  ['price', { field: 'price', direction: 'ASC' }, [5, 4, 1, 2, 3]],
  [
    'price with a private sale',
    { field: 'price', direction: 'DESC', privateSaleNames: ['vip'] },
    [3, 2, 1, 4, 5],
  ],
  ['discount', { field: 'discount', direction: 'DESC' }, [5, 2, 1, 3, 4]],
  ['newest first', { field: 'position', direction: 'DESC' }, [5, 4, 3, 2, 1]],
])('sorted by %s', (_, entry, ids) => {
  const { edges } = listProducts(shop, {
    first: 9,
    sort: { orderBy: [entry] },
    with: { country: 'ca' },
  });
  expect(edges.map(({ node }) => node.id)).toEqual(ids);
});

test('facets count the matching products, but ignore the filter on their own field', () => {
  const { metadata } = listProducts(shop, {
    first: 0,
    where: [{ gender: { equals: 'women' }, primaryColor: { in: ['black'] } }],
    with: { country: 'ca' },
  });
  expect(metadata.colors()).toEqual([
    { key: 'black', productCount: 2 },
    { key: 'red', productCount: 1 },
  ]);
  // Here the colour filter applies, so the red product 2 is left out. Size 39 of product 3 is
  // missing because it is sold out.
  expect(metadata.sizes()).toEqual([
    { key: 'M', productCount: 1 },
    { key: '38.5', productCount: 1 },
  ]);
  expect(
    metadata.categories().map(({ category, productCount }) => [category.id, productCount]),
  ).toEqual([
    [100, 1],
    [200, 1],
  ]);
});

test('a category that only women have is counted below one that they share with men', () => {
  const where = [{ gender: { equals: 'women' }, primaryColor: { in: ['red'] } }];
  const { metadata } = listProducts(shop, { first: 0, where, with: { country: 'ca' } });
  const [clothing] = metadata.categories();
  // Product 2 is the only red one, so the tree is 100, 110, 112, and 111 is dropped.
  expect(clothing?.children[0]?.children).toMatchObject([{ category: { id: 112 } }]);
});

test('pages neither repeat nor skip a product if another one sells out', () => {
  const request = { first: 2, where: [{ inStock: { equals: 'true' } }], with: { country: 'ca' } };
  const first = listProducts(shop, request);
  const [variant] = shop.productById.get(5)?.variants ?? [];
  // Product 5 was on the first page, so the list shrinks from 5, 3, 2, 1 to 3, 2, 1. Counting on
  // from position 2 would skip product 2; the cursor finds product 3 instead and continues behind
  // it.
  if (variant) variant.stock = 0;
  const second = listProducts(shop, { ...request, after: first.pageInfo.endCursor });
  expect([first, second].map(({ edges }) => edges.map(({ node }) => node.id))).toEqual([
    [5, 3],
    [2, 1],
  ]);
  expect([first.pageInfo.hasNextPage, second.pageInfo.hasNextPage]).toEqual([true, false]);
  if (variant) variant.stock = 9;
  expect(() => listProducts(shop, { ...request, after: 'nonsense' })).toThrow('no cursor');
});

// Columns: title, query, suggested brands, other departments, listed ids. Products of suggested
// brands replace the empty result, so the misspelt query lists the same ids as the correct one.
test.each<[string, string, string[] | undefined, string[], number[]]>([
  ['finds something', 'aldervane', undefined, [], [2, 1]],
  ['misspells a designer', 'aldervine', ['Aldervane'], [], [2, 1]],
  ['finds products only in another department', 'candle', undefined, ['everything-else'], []],
  ['finds nothing', 'qqqq', undefined, [], []],
])('a search that %s', (_, query, brands, departments, ids) => {
  const { edges, metadata } = listProducts(shop, {
    first: 9,
    where: [{ gender: { equals: 'women' } }],
    with: { country: 'ca', query, fallbacks: ['BRAND_SUGGESTION'] },
  });
  // `brands` returns null without suggestions, which the optional chain turns into undefined.
  expect(metadata.fallbacks.brands()?.map(({ name }) => name)).toEqual(brands);
  expect(metadata.fallbacks.genders().map(({ key }) => key)).toEqual(departments);
  expect(edges.map(({ node }) => node.id)).toEqual(ids);
});
