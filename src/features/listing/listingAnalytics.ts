import type { FilterItem, ProductListingParams } from '../../data/catalogue/listingParams';

const join = (items: readonly FilterItem[] | undefined, member: 'id' | 'title') =>
  (items ?? []).map((item) => item[member]).join(',');

/** What a listing is filtered by, in the form in which analytics counts it. */
export const getAnalyticsLists = ({ filters = {} }: ProductListingParams) => ({
  brands: join(filters.brands, 'id'),
  brandNames: join(filters.brands, 'title'),
  categories: join(filters.categories, 'id'),
  categoryNames: join(filters.categories, 'title'),
  sizes: join(filters.sizes, 'id'),
  colors: join(filters.colors, 'id'),
  tags: join(filters.tags, 'id'),
});

/** Only what was typed into the search counts as a search. */
export const getReportedQuery = ({ isSearching, query }: ProductListingParams): string =>
  (isSearching && query) || '';
