import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useTranslation } from '../../../i18n/useTranslation';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { useSearch } from '../search';
import { SearchRecentlyViewed } from './SearchRecentlyViewed';
import { SearchRecentSearches } from './SearchRecentSearches';
import { SearchSuggestions } from './SearchSuggestions';
import { SearchTrendingProducts } from './SearchTrendingProducts';

/** Before anything is typed: what this customer looked for and at, or else what others do. */
export function SearchZeroState() {
  const { t } = useTranslation();
  const { isDegradedEnhancedSearchEnabled } = useFeatureFlag();
  const { recentSearches, recentlyViewedData, isRecentlyViewedDataLoading } = useSearch();
  const hasRecentlyViewed =
    !isDegradedEnhancedSearchEnabled && Boolean(recentlyViewedData?.products.length);

  const drawProducts = () => {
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
      {drawProducts()}
    </>
  );
}
