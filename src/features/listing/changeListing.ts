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

/** The brands that a search led to mean nothing without it, and would have no tag to remove them by. */
const withoutSearch = { query: undefined, q: undefined, relatedBrands: undefined };

/** What a link asked for would come back as soon as the filters are gone. */
const withoutLinkFilters = {
  ...Object.fromEntries(linkableFilterTypes.map((kind) => [kind, undefined])),
  sale: undefined,
  'private-sale': undefined,
};

/** The members of the route that an action of the customer replaces; all others stay. */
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
