import { OrderByField, OrderByOption } from '../../../data/catalogue/generated';
import { genderToLabel } from '../../../data/products/genders';
import { useTranslation } from '../../../i18n/useTranslation';
import { SearchWidgetId } from '../../../telemetry/analytics/events/home';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { toSaleFilters } from '../../listing/saleCheckboxes';
import { useGetTrendingProducts } from '../productQueries';
import { useSearch } from '../search';
import { useSearchScreenContext } from '../searchScreenContext';
import { SearchProductsWidget } from './SearchProductsWidget';
import type { SearchWidgetProps } from './widgetProps';

export function SearchTrendingProducts({ widgetOrderOfAppearence }: SearchWidgetProps) {
  const { t } = useTranslation();
  const { gender, sales } = useSearch();
  const { navigatePLPWithAnalytics } = useSearchScreenContext();
  const { products, loading, failure, retry } = useGetTrendingProducts({ gender, sales });

  const handleTrendingViewAllPress = () =>
    navigatePLPWithAnalytics(
      {
        gender,
        filters: toSaleFilters(sales),
        orderBy: { direction: OrderByOption.Desc, field: OrderByField.Trending },
      },
      {
        gender,
        search_term: '',
        search_widget_id: SearchWidgetId.SUGGESTED,
        order_of_widget: widgetOrderOfAppearence,
        order_of_click: 0,
      },
    );

  if (failure) {
    return <LoadFailure error={failure} onRetry={retry} />;
  }
  if (loading) {
    return <LoadingIndicator label={t('activityIndicator.loading')} />;
  }
  return products?.length ? (
    <SearchProductsWidget
      title={t('search.trendingIn', { value: genderToLabel(gender, t) })}
      products={products}
      onPressHeader={handleTrendingViewAllPress}
      onPressViewAll={handleTrendingViewAllPress}
      widgetSearchAnalyticsParams={{
        search_widget_id: SearchWidgetId.PRODUCT,
        order_of_widget: widgetOrderOfAppearence,
      }}
    />
  ) : null;
}
