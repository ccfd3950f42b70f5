/*
 * Describes the analytics events of product lists: viewing a list, opening a product from it,
 * sorting and filtering. The functions for viewing, opening and sorting map the caller's fields
 * one by one and return undefined if a required value fails its check. Most filter events with
 * parameters instead copy a record whose fields already carry the reported names. Nothing here
 * sets is_sale, so logAppEvent looks the sale flags up before sending.
 */
import {
  bareEvent,
  defineEvent,
  type EventParameters,
  type Id,
  type Maybe,
  type MaybeNumber,
  type MaybeString,
} from '../defineEvent';
import { areNumbers, areTexts, noEntranceOrExit, orNull } from '../parameterValues';

type ListingView = {
  /**
   * Serves only as the condition for reporting: the view gives no parameters unless this passes
   * areTexts, and the value itself isn't sent.
   */
  answer: unknown;
  gender: MaybeString;
  brands?: MaybeString;
  categories?: MaybeString;
  sizes?: MaybeString;
  colors?: MaybeString;
  sort?: MaybeString;
  query?: MaybeString;
  /**
   * Sent as it is, while the filters, the sort and the query go through orNull.
   */
  filters_saved?: Maybe<1 | 0>;
};

/** The chosen ids of each filter, joined with ";". A filter without a choice is left out. */
type ChosenFilters = {
  /**
   * The key is mandatory though its value may be absent, so callers have to decide on a gender
   * explicitly. These field names are reported unchanged by copyOf; renaming one renames the
   * parameter.
   */
  gender: MaybeString;
  brands?: string;
  categories?: string;
  colors?: string;
  sizes?: string;
  tags?: string;
};

/**
 * The spread makes a new object, so changes to the result don't reach the caller's record. It
 * copies whatever fields the record has at run time, including ones that the parameter type
 * doesn't mention.
 */
const copyOf = (record: EventParameters): EventParameters => ({ ...record });

export const listingEvents = {
  ProductListPageViewed: defineEvent('plp_viewed', (view: ListingView) =>
    areTexts(view.answer)
      ? {
          ...noEntranceOrExit,
          gender: view.gender,
          query: orNull(view.query),
          categories: orNull(view.categories),
          brands: orNull(view.brands),
          colors: orNull(view.colors),
          sizes: orNull(view.sizes),
          sort: orNull(view.sort),
          filters_saved: view.filters_saved,
        }
      : undefined,
  ),
  ProductListPageProductDetailsPageClicked: defineEvent(
    'plp_pdp_clicked',
    (press: {
      /**
       * The brands are reported twice, as item_brands and as brands, and the colors under the
       * singular name color. ProductListPageViewed uses colors instead, so the two events can't
       * share one mapping.
       */
      gender: MaybeString;
      brands: MaybeString;
      categories: MaybeString;
      sizes: MaybeString;
      colors: MaybeString;
      sort: MaybeString;
      query: MaybeString;
      /**
       * The code and the position are the only required values; a press without filters, sort or
       * query is still reported.
       */
      productCode: Id;
      position: MaybeNumber;
    }) =>
      areNumbers(press.position) && areTexts(press.productCode)
        ? {
            ...noEntranceOrExit,
            gender: press.gender,
            item_brands: orNull(press.brands),
            brands: orNull(press.brands),
            categories: orNull(press.categories),
            sizes: orNull(press.sizes),
            color: orNull(press.colors),
            sort: orNull(press.sort),
            query: orNull(press.query),
            item_id: press.productCode,
            order_item: press.position,
          }
        : undefined,
  ),
  SortClicked: defineEvent(
    'sort_clicked',
    (choice: {
      /**
       * Only the gender is required, so a first sort without a previous one still counts. Here the
       * brands are sent just as item_brands.
       */
      gender: MaybeString;
      brands: MaybeString;
      categories: MaybeString;
      sizes: MaybeString;
      colors: MaybeString;
      query: MaybeString;
      previousSort: MaybeString;
      newSort: MaybeString;
    }) =>
      areTexts(choice.gender)
        ? {
            ...noEntranceOrExit,
            gender: choice.gender,
            item_brands: orNull(choice.brands),
            categories: orNull(choice.categories),
            sizes: orNull(choice.sizes),
            color: orNull(choice.colors),
            query: orNull(choice.query),
            previousSortOrder: orNull(choice.previousSort),
            newSortOrder: orNull(choice.newSort),
          }
        : undefined,
  ),
  ProductListPageFiltersClicked: defineEvent(
    'plp_filters_clicked',
    (view: { gender: MaybeString }) => ({
      gender: view.gender,
    }),
  ),
  ProductListPageFiltersCategoriesClicked: bareEvent('plp_filters_categories_clicked'),
  ProductListPageFiltersMoreFiltersClicked: bareEvent('plp_more_filters_clicked'),
  PLPFiltersViewResultsClicked: defineEvent(
    'plp_filters_view_results_clicked',
    (filters: ChosenFilters & { filters_applied: number }) => copyOf(filters),
  ),
  PLPSavedFilterClicked: defineEvent(
    'plp_saved_filter_clicked',
    (filters: ChosenFilters & { filter_count: number }) => copyOf(filters),
  ),
  ProductListSaveFiltersButtonClicked: defineEvent(
    'plp_save_filters_clicked',
    (filters: ChosenFilters & { multiple_filters: boolean; filters_saved: number }) =>
      copyOf(filters),
  ),
  PLPError: defineEvent('plp_error', (refusal: { error_message: string }) => copyOf(refusal)),
  PLPNameFiltersSaveClicked: defineEvent(
    'plp_name_filters_save_clicked',
    (naming: { custom_name: boolean; gender: MaybeString }) => copyOf(naming),
  ),
  PLPNameFiltersCancelClicked: bareEvent('plp_name_filters_cancel_clicked'),
  PLPSavedFiltersDeleteClicked: bareEvent('plp_saved_filters_delete_clicked'),
  PLPSavedFiltersUndoDeleteClicked: bareEvent('plp_saved_filters_undo_delete_clicked'),
};
