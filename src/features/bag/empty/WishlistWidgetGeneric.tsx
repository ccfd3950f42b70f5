import { EDataSource } from '../../../base/enums';
import { parseAppSyncPrice } from '../../../data/prices/parseAppSyncPrice';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import { getShownSize } from '../../../data/sizes/sortSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { useSalesInfo } from '../../../state/salesInfo';
import { useWishlistState } from '../../wishlist/wishlistState';
import { canBeBought, withoutGaps } from '../lineItems';
import { SuggestedProducts, type SuggestionWidgetProps } from './SuggestedProducts';

type WishlistWidgetProps = SuggestionWidgetProps & {
  onEndButtonPress?: () => void;
  /** Leaves out what can't be bought. */
  hideOutOfStock?: boolean;
};

const testIDs = {
  widget: 'wishlistWidget',
  header: 'wishlistWidgetHeader',
  card: 'wishlistWidgetProductCard',
};

export function WishlistWidgetGeneric({
  hideOutOfStock = false,
  loading = false,
  ...widgetProps
}: WishlistWidgetProps) {
  const { t, language } = useTranslation();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const { data, isLoading } = useWishlistState();

  const suggestions = withoutGaps(data?.items)
    .filter((wish) => !hideOutOfStock || canBeBought(wish))
    .flatMap((wish) => {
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
        disabled: wish.size.isOutOfStock,
      };
      return product ? [{ product, info }] : [];
    });

  return (
    <SuggestedProducts
      {...widgetProps}
      headerText={t('profile.wishList')}
      suggestions={suggestions}
      loading={loading || (isLoading && !data)}
      testIDs={testIDs}
    />
  );
}
