import { useTranslation } from '../../../i18n/useTranslation';
import { useGetRecentViewedProducts } from '../../../state/useGetRecentViewedProducts';
import { SuggestedProducts, type SuggestionWidgetProps } from './SuggestedProducts';

const testIDs = {
  widget: 'recentlyViewedWidgetContainer',
  header: 'recentlyViewedWidgetHeader',
  card: 'recentlyViewedWidgetProductCard',
};

export function RecentlyViewedWidget({ loading = false, ...widgetProps }: SuggestionWidgetProps) {
  const { t } = useTranslation();
  const { recentlyViewedData, loading: isReading } = useGetRecentViewedProducts();

  const suggestions = (recentlyViewedData?.products ?? []).map((product) => ({
    product,
    info: {
      designer: product.brandName,
      price: product.price,
      name: product.name,
      disabled: product.isUnavailable,
    },
  }));

  return (
    <SuggestedProducts
      {...widgetProps}
      headerText={recentlyViewedData?.title || t('search.recentlyViewed')}
      suggestions={suggestions}
      loading={loading || isReading}
      testIDs={testIDs}
    />
  );
}
