import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useTranslation } from '../../../i18n/useTranslation';
import { SearchWidgetId } from '../../../telemetry/analytics/events/home';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { recentSearchOption } from '../recentSearchOption';
import { useSearch } from '../search';
import { SearchOptionsWithTitle } from './SearchOptionsWithTitle';
import { SearchProductsWidget } from './SearchProductsWidget';
import { SearchTrendingProducts } from './SearchTrendingProducts';
import type { SearchWidgetProps } from './widgetProps';

function SearchRecentSearches({ widgetOrderOfAppearence }: SearchWidgetProps) {
  const { t } = useTranslation();
  const { recentSearches } = useSearch();
  return recentSearches?.length ? (
    <SearchOptionsWithTitle
      title={t('search.recentSearches')}
      items={recentSearches.map((search) => recentSearchOption(search, t))}
      uppercase={false}
      widgetSearchAnalyticsParams={{
        search_widget_id: SearchWidgetId.RECENT,
        order_of_widget: widgetOrderOfAppearence,
      }}
    />
  ) : null;
}

function SearchRecentlyViewed({ widgetOrderOfAppearence }: SearchWidgetProps) {
  const { recentlyViewedData } = useSearch();
  return recentlyViewedData?.products.length ? (
    <SearchProductsWidget
      title={recentlyViewedData.title}
      products={recentlyViewedData.products}
      widgetSearchAnalyticsParams={{
        search_widget_id: SearchWidgetId.RECENT,
        order_of_widget: widgetOrderOfAppearence,
      }}
    />
  ) : null;
}

function SearchSuggestions({ widgetOrderOfAppearence }: SearchWidgetProps) {
  const { t } = useTranslation();
  const { suggestions } = useSearch();
  return suggestions?.length ? (
    <SearchOptionsWithTitle
      title={t('search.suggestedSearch')}
      items={suggestions}
      widgetSearchAnalyticsParams={{
        search_widget_id: SearchWidgetId.SUGGESTED,
        order_of_widget: widgetOrderOfAppearence,
      }}
    />
  ) : null;
}

/** Shown before the customer types: recent searches and products, or else suggested and trending ones. */
export function SearchZeroState() {
  const { t } = useTranslation();
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  const { recentSearches, recentlyViewedData, isRecentlyViewedDataLoading } = useSearch();
  const hasRecentlyViewed =
    !isDegradedEnhancedSearchEnabled && Boolean(recentlyViewedData?.products.length);

  const renderProducts = () => {
    if (isRecentlyViewedDataLoading) {
      return <LoadingIndicator label={t('activityIndicator.loading')} />;
    }
    return hasRecentlyViewed ? (
      <SearchRecentlyViewed widgetOrderOfAppearence={1} />
    ) : (
      <SearchTrendingProducts widgetOrderOfAppearence={1} />
    );
  };

  return (
    <>
      {recentSearches?.length ? (
        <SearchRecentSearches widgetOrderOfAppearence={0} />
      ) : (
        <SearchSuggestions widgetOrderOfAppearence={0} />
      )}
      {renderProducts()}
    </>
  );
}
