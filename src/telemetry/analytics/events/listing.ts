import {
  bareEvent,
  defineEvent,
  type EventParameters,
  type Id,
  type Maybe,
  type Numeric,
  type Text,
} from '../defineEvent';
import { areNumbers, areTexts, noPageChange, orNull } from '../parameterValues';

type ListingView = {
  answer: unknown;
  gender: Text;
  brands?: Text;
  categories?: Text;
  sizes?: Text;
  colors?: Text;
  sort?: Text;
  query?: Text;
  filters_saved?: Maybe<1 | 0>;
};

/** Ids by kind, joined with ";"; a kind without a chosen value has no key. */
type ChosenFilters = {
  gender: Text;
  brands?: string;
  categories?: string;
  colors?: string;
  sizes?: string;
  tags?: string;
};

const copyOf = (record: EventParameters): EventParameters => ({ ...record });

export const listingEvents = {
  ProductListPageViewed: defineEvent('plp_viewed', (view: ListingView) =>
    areTexts(view.answer)
      ? {
          ...noPageChange,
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
      gender: Text;
      brands: Text;
      categories: Text;
      sizes: Text;
      colors: Text;
      sort: Text;
      query: Text;
      productCode: Id;
      position: Numeric;
    }) =>
      areNumbers(press.position) && areTexts(press.productCode)
        ? {
            ...noPageChange,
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
      gender: Text;
      brands: Text;
      categories: Text;
      sizes: Text;
      colors: Text;
      query: Text;
      previousSort: Text;
      newSort: Text;
    }) =>
      areTexts(choice.gender)
        ? {
            ...noPageChange,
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
  ProductListPageFiltersClicked: defineEvent('plp_filters_clicked', (view: { gender: Text }) => ({
    gender: view.gender,
  })),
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
    (naming: { custom_name: boolean; gender: Text }) => copyOf(naming),
  ),
  PLPNameFiltersCancelClicked: bareEvent('plp_name_filters_cancel_clicked'),
  PLPSavedFiltersDeleteClicked: bareEvent('plp_saved_filters_delete_clicked'),
  PLPSavedFiltersUndoDeleteClicked: bareEvent('plp_saved_filters_undo_delete_clicked'),
};
