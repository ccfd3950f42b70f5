import { EFilterType, type Gender } from '../../base/enums';
import {
  filterTypes,
  filterTypeInfo,
  linkableFilterTypes,
} from '../../data/catalogue/filterTypeInfo';
import type {
  FilterItem,
  ProductListingFilters,
  ProductListingParams,
} from '../../data/catalogue/listingParams';
import { SaleType } from '../../data/commerce/generated';
import { TAGGED_CATEGORY_LEVEL } from './filters/filterSelection';
import { type SaleCheckboxes, toSaleFilters } from './saleCheckboxes';

export type ListingChange =
  | { type: 'gender'; gender: Gender }
  | { type: 'sales'; sales: SaleCheckboxes }
  | { type: 'removeFilter'; item: FilterItem }
  | { type: 'removeSearch' }
  | { type: 'removeAll' };

const listsOfDepartment: readonly string[] = filterTypes.filter(
  (kind) => filterTypeInfo[kind].isOfDepartment,
);

const filtersOfAnyDepartment = (filters: ProductListingFilters): ProductListingFilters =>
  Object.fromEntries(
    Object.entries(filters).filter(([name, value]) => value && !listsOfDepartment.includes(name)),
  );

const withoutFilter = (
  filters: ProductListingFilters,
  { id, type, level }: FilterItem,
): ProductListingFilters => ({
  ...filters,
  ...(filters[type] && { [type]: filters[type].filter((other) => other.id !== id) }),
  ...(type === EFilterType.CATEGORIES && level === TAGGED_CATEGORY_LEVEL && { tags: [] }),
});

const getSaleType = ({ sale, privateSale }: SaleCheckboxes): SaleType => {
  if (privateSale) return SaleType.Private;
  return sale ? SaleType.All : SaleType.None;
};

/** The related brands belong to the search, so they are removed with it. */
const withoutSearch = { query: undefined, q: undefined, relatedBrands: undefined };

/** Removes the filters of a link, too: otherwise the listing would apply them again. */
const withoutLinkFilters = {
  ...Object.fromEntries(linkableFilterTypes.map((kind) => [kind, undefined])),
  sale: undefined,
  'private-sale': undefined,
};

/** Returns the route parameters that an action of the customer changes; all others stay. */
export const changeListing = (
  { filters, query }: ProductListingParams,
  change: ListingChange,
): Partial<ProductListingParams> => {
  switch (change.type) {
    case 'gender':
      return { gender: change.gender, filters: filtersOfAnyDepartment(filters ?? {}), query };
    case 'sales':
      return {
        filters: {
          ...filters,
          ...toSaleFilters(change.sales),
          saleType: getSaleType(change.sales),
        },
      };
    case 'removeFilter':
      return filters ? { filters: withoutFilter(filters, change.item) } : {};
    case 'removeSearch':
      return withoutSearch;
    case 'removeAll':
      return { ...withoutLinkFilters, ...withoutSearch, filters: undefined };
  }
};
