import { EDataSource } from '../../../base/enums';
import { parseAppSyncPrice } from '../../../data/prices/parseAppSyncPrice';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import { getShownSize } from '../../../data/sizes/sortSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { useSalesInfo } from '../../../state/salesInfo';
import type { LineItem } from '../lineItems';
import { SuggestedProducts, type SuggestionWidgetProps } from './SuggestedProducts';

type WishlistWidgetProps = SuggestionWidgetProps & {
  wishes: readonly LineItem[];
  onEndButtonPress?: () => void;
};

const testIDs = {
  widget: 'wishlistWidget',
  header: 'wishlistWidgetHeader',
  card: 'wishlistWidgetProductCard',
};

export function WishlistWidgetGeneric({ wishes, ...widgetProps }: WishlistWidgetProps) {
  const { t, language } = useTranslation();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();

  const suggestions = wishes.flatMap((wish) => {
    const product = parseProductDescription({
      product: wish,
      dataSource: EDataSource.APPSYNC,
      language,
      allowDiscount: salesOrPrivateSalesEnabled === true,
    });
    const size = getShownSize(wish.size.displaySizeName);
    const info = {
      designer: wish.brand?.name,
      price: parseAppSyncPrice({ price: wish.price, isSale: wish.isSale }),
      name: wish.name,
      size: size && t('productInfo.labelSize', { size }),
    };
    return product ? [{ product, info }] : [];
  });

  return (
    <SuggestedProducts
      {...widgetProps}
      headerText={t('profile.wishList')}
      suggestions={suggestions}
      testIDs={testIDs}
    />
  );
}
