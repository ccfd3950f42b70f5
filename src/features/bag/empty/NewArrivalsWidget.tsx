import { EDataSource } from '../../../base/enums';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import { useTranslation } from '../../../i18n/useTranslation';
import { useSalesInfo } from '../../../state/salesInfo';
import { withoutNulls } from '../lineItems';
import { SuggestedProducts, type SuggestionWidgetProps } from './SuggestedProducts';
import type { useGetNewArrivalsWidgetProducts } from './useGetNewArrivalsWidgetProducts';

const testIDs = {
  widget: 'newArrivalsWidgetContainer',
  header: 'newArrivalsWidgetHeader',
  card: 'newArrivalsWidgetProductCard',
};

type NewArrivalsWidgetProps = SuggestionWidgetProps & {
  newArrivals: ReturnType<typeof useGetNewArrivalsWidgetProducts>['newArrivals'];
  onEndButtonPress?: () => void;
};

export function NewArrivalsWidget({ newArrivals, ...widgetProps }: NewArrivalsWidgetProps) {
  const { t, language } = useTranslation();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();

  const suggestions = withoutNulls(newArrivals).flatMap(({ node }) => {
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
      testIDs={testIDs}
    />
  );
}
