/*
 * Answers a product list request: filters the shop, applies the search, then sorts and cuts a
 * page. If a search finds nothing, products of similarly named brands can take its place. The
 * counts for brands, categories, colours and sizes start again from the whole shop, so that each
 * can leave out the filter on its own field.
 */
import { toLanguage } from '../data/texts';
import { DEPARTMENTS } from '../data/types';
import type { LocalProduct, LocalShop } from '../data/types';
import { brandFacets, categoryFacets, colorFacets, sizeFacets, tagFacets } from './facets';
import { pageOf } from './paging';
import { createProductTest, withoutChoice } from './productFilter';
import type { ProductFilter } from './productFilter';
import { sortProducts } from './sorting';
import type { SortEntry } from './sorting';
import { suggestBrands } from './suggestions';
import { matchesProduct } from './textSearch';

export type ListRequest = {
  after?: string | null;
  first: number;
  sort?: { orderBy?: SortEntry[] | null } | null;
  where?: ProductFilter[] | null;
  with: {
    country?: string | null;
    fallbacks?: string[] | null;
    lang?: string | null;
    query?: string | null;
  };
};

/**
 * A page of products with its counts. The counts are functions, so that only the requested ones are computed.
 */
export function listProducts(shop: LocalShop, request: ListRequest) {
  const where = request.where ?? [];
  const country = request.with.country ?? 'us';
  const language = toLanguage(request.with.lang);
  // A query of blanks counts as none.
  const query = request.with.query?.trim() ?? '';

  const offeredBy = (filters: readonly ProductFilter[]) =>
    shop.products.filter(createProductTest(shop, country, filters));
  const isFound = (product: LocalProduct) => !query || matchesProduct(product, query, language);
  // Starting from `offered` would be too late, as the chosen option has already removed the others
  // there.
  const countedWithout = (field: string) => offeredBy(withoutChoice(where, field)).filter(isFound);

  const offered = offeredBy(where);
  const matching = offered.filter(isFound);
  const fallbacks = request.with.fallbacks ?? [];
  // Only a search that finds nothing gets suggestions.
  const hasNoResults = query !== '' && matching.length === 0;
  const likeBrands =
    hasNoResults && fallbacks.includes('BRAND_SUGGESTION') ? suggestBrands(offered, query) : [];
  const likeIds = new Set(likeBrands.map(({ id }) => id));
  // The suggested brands' products come from `offered`, so they still meet the request's filters.
  const found = likeIds.size > 0 ? offered.filter(({ brand }) => likeIds.has(brand.id)) : matching;
  const orderBy = request.sort?.orderBy ?? [];
  // With `first` at 0 the page is empty, so the order doesn't matter and sorting is skipped.
  const sorted =
    request.first > 0 ? sortProducts(shop, found, { country, language, query, orderBy }) : found;

  /** The other departments in which the same search finds products. */
  const otherDepartments = () => {
    // A department asked for by `equals` is left out. An entry without gender adds undefined,
    // which matches no department.
    const asked = new Set(where.map(({ gender }) => gender?.equals));
    const everywhere = countedWithout('gender');
    return DEPARTMENTS.filter((department) => !asked.has(department))
      .map((key) => ({
        key,
        productCount: everywhere.filter(({ department }) => department === key).length,
      }))
      .filter(({ productCount }) => productCount > 0);
  };

  return {
    ...pageOf(sorted, request.first, request.after ?? ''),
    metadata: {
      brands: () => brandFacets(shop, countedWithout('brandId')),
      categories: () => categoryFacets(countedWithout('allCategoryIds')),
      colors: () => colorFacets(shop, countedWithout('primaryColor')),
      sizes: () => sizeFacets(countedWithout('size')),
      // Tags are counted on the listed products, so a chosen tag keeps narrowing the counts, and
      // products of suggested brands are included.
      tags: () => tagFacets(shop, found),
      fallbacks: {
        brands: () => (likeBrands.length > 0 ? likeBrands : null),
        genders: () => (hasNoResults ? otherDepartments() : []),
      },
    },
  };
}
