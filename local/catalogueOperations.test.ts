/*
 * Checks the catalogue operations of the app against the local server. The expected values come
 * from a second shop, built here from the same seed, so no test needs fixed product data. The
 * first test pages through a listing with the app's own hook, and the others send documents
 * through one client that they share. The last test ends with a check over that client and all
 * documents.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import * as documents from '../src/data/catalogue/generated';
import { useGetProductsQuery } from '../src/data/catalogue/operations';
import { getProductStockFilters } from '../src/data/products/getProductStockFilters';
import { createShop } from './data/createShop';
import { createTestClient, expectAllSent } from './testClient';
import { openTestShop } from './testShop';

// Has the same products as the server's shop, because the seed is the same.
const shop = createShop();
openTestShop();
/**
 * Set in `beforeAll`, so it can be read inside a test but not while the module loads.
 */
let catalogue: ReturnType<typeof createTestClient>;

beforeAll(() => {
  catalogue = createTestClient('halcyra');
});

const offered = getProductStockFilters('ca', 'women');
const place = { country: 'ca', lang: 'fr' };
const listing = {
  country: 'ca',
  languageSelector: ['en', 'fr'],
  first: 54,
  where: [offered],
  with: place,
};

/**
 * The product tests need a displayed women's product that goes with others: they expect matching
 * products and a French address with "femmes" in it.
 */
const product = shop.products.find(
  ({ department, isDisplayed, styledWith }) =>
    department === 'women' && isDisplayed && styledWith.length > 0,
);
// Stops at once if the seed gives no such product, and tells TypeScript that `product` is defined
// from here on.
if (!product) throw new Error('The shop has no such product');

it('lists every product exactly once across all pages', async () => {
  const { result } = renderHook(() => useGetProductsQuery({ variables: listing }));
  // Reads `result.current` anew at each call, because a render replaces it.
  const shown = () => result.current.data?.products;
  await waitFor(() => expect(shown()).toBeDefined());
  while (shown()?.pageInfo.hasNextPage) {
    const after = shown()?.pageInfo.endCursor;
    await act(() => result.current.fetchMore({ variables: { after } }));
    // Waits until the new page has arrived. Otherwise the loop could read the old cursor and ask
    // for the same page again.
    await waitFor(() => expect(shown()?.pageInfo.endCursor).not.toBe(after), { interval: 5 });
  }
  const list = shown();
  const ids = list?.edges.map(({ node }) => node.id) ?? [];
  // More than 108 products at 54 a page make at least three pages, so the loop has fetched more
  // than once.
  expect(ids.length).toBeGreaterThan(2 * 54);
  expect(ids).toHaveLength(list?.paginationInfo.total ?? 0);
  // The total alone isn't enough: one product missing and another listed twice would still give
  // the right length. The set finds the repeated one.
  expect(new Set(ids).size).toBe(ids.length);
});

const pageOf = (id: number) => ({
  id: String(id),
  country: 'ca',
  language: 'fr',
  languageSelector: ['en', 'fr'],
  websiteUrlTranslations: {
    men: 'hommes',
    women: 'femmes',
    everythingElse: 'x',
    product: 'produit',
  },
});

it('returns a product with its prices, sizes and matching products', async () => {
  const { ask } = catalogue;
  const { product: found } = await ask(documents.GetProductDocument, pageOf(product.id));
  expect(found?.name).toEqual({ en: product.name.en, fr: product.name.fr });
  expect(found?.price?.[0]).toMatchObject({ currency: 'CAD', format: '$%s' });
  // Compares the order of the sizes too, not just which ones there are.
  expect(found?.variants?.map(({ sku }) => sku)).toEqual(product.variants.map(({ sku }) => sku));
  expect(found?.styledWithProducts?.length).toBeGreaterThan(0);
  expect(found?.websiteUrl).toContain('/femmes/produit/');
});

// Keeps the answers to overlapping requests, then checks them all at the end. The requests share
// products but differ in languages or filters, which is where a later answer could overwrite part
// of an earlier one.
it('later requests do not change the answers that open screens show', async () => {
  const { hold, expectHeld } = catalogue;
  // Tells whether the first product lists the second among those that go with it. The relation can
  // hold in one direction only.
  const isWornWith = (id: number, other: number) =>
    shop.productById.get(id)?.styledWith.includes(other);
  // Looks for two products that list each other, so that the answer for each one also involves the
  // other. If 5 lists 8 and 8 lists 5, the pair is 5 and 8.
  const pair = shop.products.flatMap(({ id, styledWith }) =>
    styledWith.filter((other) => isWornWith(other, id)).map((other) => [id, other]),
  )[0];
  if (!pair) throw new Error('No two products go with each other');
  for (const id of pair) {
    await hold(documents.GetProductDocument, pageOf(id));
    // Asks for the same product with fewer languages, so the two answers hold different parts of
    // its name.
    await hold(documents.GetProductDocument, { ...pageOf(id), languageSelector: ['en'] });
  }
  for (const gender of ['women', 'men']) {
    // Replaces only the gender and keeps the other filters of `offered`.
    const where = { ...offered, gender: { equals: gender } };
    await hold(documents.GetProductsDocument, { ...listing, where: [where] });
    await hold(documents.GetFacetsDocument, { where, with: place, includeTags: true });
  }
  expectHeld();
});

it('answers all other operations of the app', async () => {
  const { ask } = catalogue;
  // Uses the last category of the path, which is the most specific one.
  const related = await ask(documents.GetRelatedProductsDocument, {
    brandId: String(product.brand.id),
    categoryId: String(product.categoryPath.at(-1)?.id),
    country: 'ca',
    first: 10,
    gender: 'women',
    with: place,
  });
  expect(
    related.sameBrandProducts?.edges.every(({ node }) => node.brand?.id === product.brand.id),
  ).toBe(true);

  const facets = { where: offered, with: place };
  const withTags = await ask(documents.GetFacetsDocument, { ...facets, includeTags: true });
  expect(withTags.getFacets?.metadata?.tags?.length).toBeGreaterThan(0);
  expect(withTags.getFacets?.metadata?.sizes?.length).toBeGreaterThan(5);
  // Without `includeTags`, the field must be absent, not an empty list.
  const withoutTags = await ask(documents.GetFacetsDocument, { ...facets, includeTags: false });
  expect(withoutTags.getFacets?.metadata?.tags).toBeUndefined();

  // The added letter makes a misspelt brand name, and the answer must still suggest the real
  // brand.
  const { products: fallbacks } = await ask(documents.GetProductsFallbacksDocument, {
    where: [offered],
    with: {
      ...place,
      query: `${product.brand.name}x`,
      fallbacks: [documents.FallbackType.BrandSuggestion],
    },
  });
  expect(fallbacks?.metadata?.fallbacks).toMatchObject({
    brandSuggestions: expect.arrayContaining([expect.objectContaining({ id: product.brand.id })]),
    genderRedirects: expect.any(Array),
  });

  // This `where` replaces the one of `listing`, so only the id limits the result.
  const { products: viewed } = await ask(documents.GetRecentlyViewedProductsDocument, {
    ...listing,
    where: { id: { in: [String(product.id)] } },
  });
  expect(viewed?.edges.map(({ node }) => node.id)).toEqual([String(product.id)]);

  const { products: news } = await ask(documents.GetNewArrivalsProductsDocument, listing);
  // A full page, as `listing` asks for 54.
  expect(news?.edges).toHaveLength(54);

  // The first four characters stand for a name that is still being typed.
  const { autosuggestion } = await ask(documents.AutosuggestionDocument, {
    where: offered,
    with: { ...place, query: product.brand.name.slice(0, 4), partialMatch: true, size: 8 },
  });
  expect(autosuggestion?.brandCategoryMetadata?.length).toBeGreaterThan(0);

  const { getAllCountries } = await ask(documents.GetAllCountriesDocument, { language: 'fr' });
  expect(getAllCountries).toContainEqual(
    expect.objectContaining({ code: 'DE', nameByLanguage: { fr: 'Allemagne' } }),
  );

  // The product and listing documents were sent by the test before this one, through the same
  // client.
  expectAllSent(catalogue, documents);
});
