/*
 * Describes, for each kind of filter, its tab in the filter sheet and how choices are reported.
 * The table is keyed by filter kind and holds only settings: texts, test ids, the form and limit
 * of the list, an optional sort function and event names. Its type demands an entry for each
 * member of `EFilterType`, so a new kind doesn't compile until its tab is described.
 */
import { EFilterType } from '../../../base/enums';
import type { FilterItem } from '../../../data/catalogue/listingParams';
import { sortSizes } from '../../../data/sizes/sortSizes';
import type { MessageKey } from '../../../i18n/messageKeys';
import { EventType } from '../../../telemetry/analytics/events';
import { BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { appTestIDs } from '../../../ui/testIDs';
import type { FilterListContainerProps } from './FilterListContainer';
import { byTitle } from './filterLists';

/**
 * These values differ from the filter kinds in part: brands use 'designers' and tags use
 * 'moreFilters'. Go through `filterTabs` to get from a kind to its tab.
 */
export enum EFilterTabs {
  DESIGNERS = 'designers',
  CATEGORIES = 'categories',
  SIZES = 'sizes',
  COLORS = 'colors',
  MORE_FILTERS = 'moreFilters',
  /**
   * Has no entry in `filterTabs`, because saved sets aren't a kind of filter.
   */
  SAVED = 'saved',
}

/**
 * Read-only throughout, since one shared table serves all uses.
 */
type FilterTab = {
  readonly value: EFilterTabs;
  readonly title: MessageKey;
  readonly testID: string;
  /**
   * True for sizes and tags, false for brands, categories and colours.
   */
  readonly isHiddenWhenEmpty: boolean;
  /**
   * Takes its types from the list component, so the settings can't drift from the props that it
   * accepts.
   */
  readonly list: Pick<FilterListContainerProps, 'type' | 'isSticky' | 'hasSidebar'> & {
    /**
     * `Infinity` means no limit: a number of chosen values never reaches it, so a comparison needs
     * no special case.
     */
    readonly maxSelection: number;
  };
  /** Undefined for values that are already sorted. */
  readonly sort?: (options: readonly FilterItem[]) => FilterItem[];
  /**
   * Set for categories and tags only. Code that reports a press must expect undefined for the
   * other kinds.
   */
  readonly pressEvent?:
    | typeof EventType.ProductListPageFiltersCategoriesClicked
    | typeof EventType.ProductListPageFiltersMoreFiltersClicked;
  /**
   * The properties that marketing events have for this kind of filter. Each gets the ids or the titles of the
   * chosen values.
   */
  readonly engagement: { readonly [Key in BrazePropertyKeys]?: 'id' | 'title' };
};

/**
 * Must stand before the table, which reads these ids as soon as the module is loaded.
 */
const { Filters } = appTestIDs;

/**
 * How the filter sheet shows and reports each kind of filter. `filterTypeInfo` has what servers and links
 * need.
 */
export const filterTabs: { readonly [Kind in EFilterType]: FilterTab } = {
  [EFilterType.BRANDS]: {
    value: EFilterTabs.DESIGNERS,
    title: 'filters.designer',
    testID: Filters.designersOption,
    isHiddenWhenEmpty: false,
    list: { type: 'section', isSticky: true, hasSidebar: true, maxSelection: 50 },
    engagement: { [BrazePropertyKeys.BrandIds]: 'id', [BrazePropertyKeys.BrandNames]: 'title' },
  },
  [EFilterType.CATEGORIES]: {
    value: EFilterTabs.CATEGORIES,
    title: 'filters.category',
    testID: Filters.categoriesOption,
    isHiddenWhenEmpty: false,
    list: { type: 'section', maxSelection: 30 },
    pressEvent: EventType.ProductListPageFiltersCategoriesClicked,
    engagement: {
      [BrazePropertyKeys.CategoryIds]: 'id',
      [BrazePropertyKeys.CategoryNames]: 'title',
    },
  },
  [EFilterType.COLORS]: {
    value: EFilterTabs.COLORS,
    title: 'filters.colors',
    testID: Filters.colorsOption,
    isHiddenWhenEmpty: false,
    list: { type: 'list', maxSelection: Infinity },
    // Copies the options first, because `sort` changes its array in place and the given list is
    // read-only. The order is by character codes, so capitals come before small letters.
    sort: (options) => [...options].sort(byTitle),
    engagement: { [BrazePropertyKeys.Colors]: 'id' },
  },
  [EFilterType.SIZES]: {
    value: EFilterTabs.SIZES,
    title: 'filters.sizes',
    testID: Filters.sizesOption,
    isHiddenWhenEmpty: true,
    list: { type: 'list', maxSelection: 10 },
    sort: sortSizes,
    engagement: { [BrazePropertyKeys.Sizes]: 'id' },
  },
  [EFilterType.TAGS]: {
    value: EFilterTabs.MORE_FILTERS,
    title: 'filters.moreFilters',
    testID: Filters.moreFiltersOption,
    isHiddenWhenEmpty: true,
    list: { type: 'section', isSticky: true, maxSelection: Infinity },
    pressEvent: EventType.ProductListPageFiltersMoreFiltersClicked,
    engagement: { [BrazePropertyKeys.Tags]: 'id' },
  },
};
