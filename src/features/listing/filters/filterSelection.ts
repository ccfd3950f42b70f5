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

/** Names in a link that can't be chosen filters yet, because the catalogue hasn't arrived. */
export type UnresolvedLinkFilters = Pick<
  ProductListingParams,
  'localization' | 'brands' | 'categories'
>;

/** What the filter sheet has chosen, in the order of choosing. */
type FilterSelection = { items: FilterItem[]; waiting: UnresolvedLinkFilters };

export type SelectionChange =
  | { type: 'add'; items: readonly FilterItem[] }
  | { type: 'remove'; item: FilterItem }
  | { type: 'clear' }
  /** The catalogue has arrived: what the link names is chosen from now on. */
  | { type: 'name'; kind: 'brands' | 'categories'; items: readonly FilterItem[] };

/** Tags belong to the products of one category of this level. */
export const TAGGED_CATEGORY_LEVEL = 4;

/** Only the list needs what lies below a choice; a route or a saved set would grow too large. */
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
 * A listing's filters as the sheet starts with them. A filter that the catalogue can't name keeps
 * its own title: what the customer came with is never dropped.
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
