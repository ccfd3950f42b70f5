import { filterTypes, mapFilterTypes } from '../../data/catalogue/filterTypeInfo';
import type {
  FilterItem,
  ProductListingFilters,
  ProductOrderBy,
} from '../../data/catalogue/listingParams';
import { Language } from '../../i18n/languages';
import { useTranslation } from '../../i18n/useTranslation';
import { useRecentSearch } from '../../state/recentSearches';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../telemetry/engagement/brazeNames';
import { areFiltersAppliedForAnalytics } from './filters/filterAnalytics';
import { filterTabs } from './filters/filterTabs';
import { getOrderByOptionWithLabel } from './sortOptions';
import type { OpenListing } from './useListing';

type Reported = {
  listing: OpenListing;
  filterTags: FilterItem[];
  matchingSavedFilters: object | undefined;
};

const join = (items: readonly FilterItem[] = [], member: 'id' | 'title') =>
  items.map((item) => item[member]).join(',');

const getEngagementLists = (filters: ProductListingFilters): Record<string, string> =>
  Object.fromEntries(
    filterTypes.flatMap((kind) =>
      Object.entries(filterTabs[kind].engagement).map(([name, member]) => [
        name,
        join(filters[kind], member),
      ]),
    ),
  );

/** Reports what happens in a listing to analytics and engagement, and remembers its searches. */
export const useListingAnalytics = ({ listing, filterTags, matchingSavedFilters }: Reported) => {
  const { t } = useTranslation();
  const { sendBrazeEvent } = useBraze();
  const { addRecentSearch } = useRecentSearch();
  const { params, gender, orderBy, markdownSort } = listing;
  const { filters = {} } = params;
  const lists = mapFilterTypes((kind) => join(filters[kind], 'id'));
  // Only text that the customer typed into the search counts as a search.
  const query = (params.isSearching && params.query) || '';
  const shown = { ...lists, gender, query };

  const getOption = (sort: ProductOrderBy | undefined, latestArrivals?: ProductOrderBy) =>
    sort && getOrderByOptionWithLabel(sort, t, Language.en, latestArrivals);

  return {
    reportAnswer: (hasProducts: boolean) => {
      if (params.isSearching && hasProducts) {
        const label = params.query || filterTags.map(({ title }) => title).join(' ');
        addRecentSearch({ label, gender, params });
        listing.endSearch();
      }
      const isSaleShown = listing.sales.sale || listing.sales.privateSale;
      const option = getOption(orderBy, isSaleShown ? markdownSort : undefined);
      const sort = option?.label.toLowerCase() ?? '';
      void logAppEvent(EventType.ProductListPageViewed, {
        answer: hasProducts || undefined,
        ...shown,
        sort,
        filters_saved: areFiltersAppliedForAnalytics(filterTags, matchingSavedFilters),
      });
      sendBrazeEvent({
        name: BrazeEventName.plpViewed,
        properties: {
          [BrazePropertyKeys.HasProducts]: hasProducts,
          [BrazePropertyKeys.Gender]: gender,
          ...getEngagementLists(filters),
          [BrazePropertyKeys.Sort]: sort,
          [BrazePropertyKeys.Query]: query,
        },
      });
    },
    reportSort: (chosen: ProductOrderBy | undefined) =>
      void logAppEvent(EventType.SortClicked, {
        ...shown,
        previousSort: getOption(orderBy)?.label ?? '',
        newSort: getOption(chosen)?.label ?? '',
      }),
    reportProduct: (sku: string, index: number) =>
      void logAppEvent(EventType.ProductListPageProductDetailsPageClicked, {
        ...shown,
        sort: getOption(orderBy)?.field ?? '',
        productCode: sku,
        position: index,
      }),
  };
};
