import { EFilterType } from '../../../base/enums';
import { filterTypes, filterTypeInfo } from '../../../data/catalogue/filterTypeInfo';
import type {
  FilterItem,
  ProductListingFilters,
  ProductListingParams,
} from '../../../data/catalogue/listingParams';
import type { BrandRecord, CategoryRecord } from '../../../platform/catalogueMetadata/contract';
import { findCategoryNameAndLevelById } from './catalogueNames';
import { isSameFilter } from './filterLists';

/** Names from a link. They become filters once the catalogue has been loaded. */
export type UnresolvedLinkFilters = Pick<
  ProductListingParams,
  'localization' | 'brands' | 'categories'
>;

/** `items` has the filters in the order in which the customer chose them. */
type FilterSelection = { items: FilterItem[]; waiting: UnresolvedLinkFilters };

export type SelectionChange =
  | { type: 'add'; items: readonly FilterItem[] }
  | { type: 'remove'; item: FilterItem }
  | { type: 'clear' }
  /** Turns the names from a link into chosen filters, once the catalogue has been loaded. */
  | { type: 'name'; kind: 'brands' | 'categories'; items: readonly FilterItem[] };

/** Tags belong to a category of this level, and are removed with it. */
export const TAGGED_CATEGORY_LEVEL = 4;

/** Removes the children, which would make routes and saved sets too large. */
const withoutChildren = ({ data: _data, ...item }: FilterItem): FilterItem => item;

const remove = (items: FilterItem[], item: FilterItem): FilterItem[] => {
  const others = items.filter((other) => !isSameFilter(other, item));
  const losesTags =
    others.length < items.length &&
    item.type === EFilterType.CATEGORIES &&
    item.level === TAGGED_CATEGORY_LEVEL;
  return losesTags ? others.filter(({ type }) => type !== EFilterType.TAGS) : others;
};

export const changeSelection = (
  { items, waiting }: FilterSelection,
  change: SelectionChange,
): FilterSelection => {
  switch (change.type) {
    case 'add':
      return { items: [...items, ...change.items.map(withoutChildren)], waiting };
    case 'remove':
      return { items: remove(items, change.item), waiting };
    case 'clear':
      return { items: [], waiting: {} };
    case 'name': {
      const named = change.items.filter(
        (item) => !items.some((other) => isSameFilter(other, item)),
      );
      return { items: [...items, ...named], waiting: { ...waiting, [change.kind]: undefined } };
    }
  }
};

type DepartmentNames = {
  brands: readonly BrandRecord[] | undefined;
  categories: readonly CategoryRecord[] | undefined;
};

/**
 * The filters that the sheet starts with. If the catalogue has no name for a filter, the filter keeps its own
 * title.
 */
export const seedSelection = (
  filters: ProductListingFilters,
  names: DepartmentNames,
): FilterItem[] =>
  filterTypes.flatMap((kind) =>
    (filters[kind] ?? []).map(({ id: givenId, title, type, level: givenLevel }) => {
      const id = filterTypeInfo[kind].toId(givenId);
      if (kind === EFilterType.BRANDS) {
        return { id, title: names.brands?.find((brand) => brand.id === id)?.name || title, type };
      }
      if (kind === EFilterType.CATEGORIES) {
        const known = findCategoryNameAndLevelById(id, names.categories);
        const level = known?.level ?? givenLevel;
        return { id, title: known?.name || title, type, ...(level ? { level } : {}) };
      }
      return { id, title, type };
    }),
  );
