import { EDataSource } from '../../../base/enums';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import { useTranslation } from '../../../i18n/useTranslation';
import { useSalesInfo } from '../../../state/salesInfo';
import { withoutGaps } from '../lineItems';
import { SuggestedProducts, type SuggestionWidgetProps } from './SuggestedProducts';
import { useGetNewArrivalsWidgetProducts } from './useGetNewArrivalsWidgetProducts';

const testIDs = {
  widget: 'newArrivalsWidgetContainer',
  header: 'newArrivalsWidgetHeader',
  card: 'newArrivalsWidgetProductCard',
};

export function NewArrivalsWidget({
  loading = false,
  ...widgetProps
}: SuggestionWidgetProps & { onEndButtonPress?: () => void }) {
  const { t, language } = useTranslation();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const { newArrivals, isNewArrivalsDataLoading } = useGetNewArrivalsWidgetProducts();

  const suggestions = withoutGaps(newArrivals).flatMap(({ node }) => {
    const product = parseProductDescription({
      product: node,
      dataSource: EDataSource.HALCYRA,
      language,
      allowDiscount: salesOrPrivateSalesEnabled === true,
    });
    return product
      ? [
          {
            product,
            info: { designer: product.brandName, price: product.price, name: product.name },
          },
        ]
      : [];
  });

  return (
    <SuggestedProducts
      {...widgetProps}
      headerText={t('productListing.latestArrivals')}
      suggestions={suggestions}
      loading={loading || isNewArrivalsDataLoading}
      testIDs={testIDs}
    />
  );
}
