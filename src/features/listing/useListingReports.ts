import type { FilterItem, ProductOrderBy } from '../../data/catalogue/listingParams';
import { Language } from '../../i18n/languages';
import { useTranslation } from '../../i18n/useTranslation';
import { useRecentSearch } from '../../state/recentSearches';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../telemetry/engagement/brazeNames';
import { areFiltersAppliedForAnalytics } from './filters/filterAnalytics';
import { getAnalyticsLists, getReportedQuery } from './listingAnalytics';
import { getOrderByOptionWithLabel } from './sortOptions';
import type { OpenListing } from './useListing';

type Reported = {
  listing: OpenListing;
  filterTags: FilterItem[];
  matchingSavedFilters: object | undefined;
};

/** Tells analytics, the engagement platform and the search's memory what happens in a listing. */
export const useListingReports = ({ listing, filterTags, matchingSavedFilters }: Reported) => {
  const { t } = useTranslation();
  const { sendBrazeEvent } = useBraze();
  const { addRecentSearch } = useRecentSearch();
  const { params, gender, orderBy, markdownSort } = listing;
  const lists = getAnalyticsLists(params);
  const query = getReportedQuery(params);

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
      void logAppEvent(EventType.ProductListPageViewed, hasProducts || undefined, {
        gender,
        brands: lists.brands,
        categories: lists.categories,
        sizes: lists.sizes,
        colors: lists.colors,
        sort,
        query,
        filters_saved: areFiltersAppliedForAnalytics(filterTags, matchingSavedFilters),
      });
      sendBrazeEvent({
        name: BrazeEventName.plpViewed,
        properties: {
          [BrazePropertyKeys.HasProducts]: hasProducts,
          [BrazePropertyKeys.Gender]: gender,
          [BrazePropertyKeys.BrandIds]: lists.brands,
          [BrazePropertyKeys.BrandNames]: lists.brandNames,
          [BrazePropertyKeys.CategoryIds]: lists.categories,
          [BrazePropertyKeys.CategoryNames]: lists.categoryNames,
          [BrazePropertyKeys.Sizes]: lists.sizes,
          [BrazePropertyKeys.Colors]: lists.colors,
          [BrazePropertyKeys.Tags]: lists.tags,
          [BrazePropertyKeys.Sort]: sort,
          [BrazePropertyKeys.Query]: query,
        },
      });
    },
    reportSort: (chosen: ProductOrderBy | undefined) =>
      void logAppEvent(
        EventType.SortClicked,
        gender,
        lists.brands,
        lists.categories,
        lists.sizes,
        lists.colors,
        query,
        getOption(orderBy)?.label ?? '',
        getOption(chosen)?.label ?? '',
      ),
    reportProduct: (sku: string, index: number) =>
      void logAppEvent(
        EventType.ProductListPageProductDetailsPageClicked,
        gender,
        lists.brands,
        lists.categories,
        lists.sizes,
        lists.colors,
        getOption(orderBy)?.field ?? '',
        query,
        sku,
        index,
      ),
  };
};
