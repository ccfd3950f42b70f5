import { useTranslation } from '../../../i18n/useTranslation';
import type { useGetRecentViewedProducts } from '../../../state/useGetRecentViewedProducts';
import { SuggestedProducts, type SuggestionWidgetProps } from './SuggestedProducts';

const testIDs = {
  widget: 'recentlyViewedWidgetContainer',
  header: 'recentlyViewedWidgetHeader',
  card: 'recentlyViewedWidgetProductCard',
};

type RecentlyViewedWidgetProps = SuggestionWidgetProps &
  Pick<ReturnType<typeof useGetRecentViewedProducts>, 'recentlyViewedData'>;

export function RecentlyViewedWidget({
  recentlyViewedData,
  ...widgetProps
}: RecentlyViewedWidgetProps) {
  const { t } = useTranslation();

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
      testIDs={testIDs}
    />
  );
}
