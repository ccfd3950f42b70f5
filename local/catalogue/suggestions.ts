/*
 * Finds brands and categories to suggest from the products on offer. `autosuggest` picks those
 * that match the typed words, then looks through the products again to pair each brand with
 * categories and each category with brands. `suggestBrands` works apart from it and compares
 * spelling, so that a misspelt name still finds its brand.
 */
import type {
  LocalBrand,
  LocalCategory,
  LocalLanguage,
  LocalProduct,
  LocalShop,
} from '../data/types';
import { brandFacets, countBy } from './facets';
import { similarity, matchesName, matchesText } from './textSearch';

/**
 * The cut comes after the sort by similarity, so the least similar brands drop out.
 */
const MAX_BRANDS = 6;

type CountedBrand = { brand: LocalBrand; productCount: number };
type FlatCategory = { category: LocalCategory; productCount: number; parents: LocalCategory[] };

const byCount = (one: { productCount: number }, other: { productCount: number }) =>
  other.productCount - one.productCount;

/** Brands whose names look like the query, the most similar first. */
export const suggestBrands = (offered: readonly LocalProduct[], query: string): LocalBrand[] =>
  [...new Map(offered.map(({ brand }) => [brand.id, brand])).values()]
    .map((brand) => ({ brand, similarityToQuery: similarity(brand.name, query) }))
    .filter((one) => one.similarityToQuery >= 0.45)
    .sort((one, other) => other.similarityToQuery - one.similarityToQuery)
    .slice(0, MAX_BRANDS)
    .map(({ brand }) => brand);

/**
 * Lists each category on the products' paths once, the largest first. For a path of A, B and C,
 * the parents of C are A and B, and A has none.
 */
function categoriesOf(products: readonly LocalProduct[]): FlatCategory[] {
  // A product counts for each category on its path, so a parent's count includes the products of
  // its children.
  const counts = countBy(products, ({ categoryPath }) => categoryPath.map(({ id }) => id));
  const seen = new Map<number, FlatCategory>();
  for (const { categoryPath } of products) {
    for (const [at, category] of categoryPath.entries()) {
      // The first path that holds a category decides its parents.
      if (seen.has(category.id)) continue;
      const productCount = counts.get(category.id) ?? 0;
      seen.set(category.id, { category, productCount, parents: categoryPath.slice(0, at) });
    }
  }
  return [...seen.values()].sort(byCount);
}

/**
 * Suggestions for the search field: brands with their largest categories, and categories with their largest
 * brands.
 */
export function autosuggest(
  shop: LocalShop,
  offered: readonly LocalProduct[],
  query: string,
  language: LocalLanguage,
  size: number,
) {
  // Cuts the list before the pairing below, which goes through all offered products again for each
  // brand that is left. A query without letters or digits matches nothing, so both lists are then
  // empty.
  const brands: CountedBrand[] = brandFacets(shop, offered)
    .filter(({ brand }) => matchesText(brand.name, query))
    .sort(byCount)
    .slice(0, size);
  // `categoriesOf` has sorted by count already, so the cut keeps the largest matches.
  const categories = categoriesOf(offered)
    .filter(({ category }) => matchesName(category.name, query, language))
    .slice(0, size);
  // A brand is shown with at most three categories. Those without parents are left out, because
  // the top of a path says little about a brand.
  return {
    brandCategoryMetadata: brands.map((counted) => ({
      brand: counted,
      categories: categoriesOf(offered.filter(({ brand }) => brand.id === counted.brand.id))
        .filter(({ parents }) => parents.length > 0)
        .slice(0, 3),
    })),
    categoryBrandMetadata: categories.map((counted) => ({
      category: counted,
      brands: brandFacets(
        shop,
        offered.filter(({ categoryPath }) =>
          categoryPath.some(({ id }) => id === counted.category.id),
        ),
      )
        .sort(byCount)
        .slice(0, 3),
    })),
  };
}
