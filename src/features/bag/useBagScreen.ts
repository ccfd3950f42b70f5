/*
 * Gathers what the bag screen shows and does into one object, so that the screen itself needs no
 * logic. The bag comes from `useCart` and passes without its null items to the load timer, the
 * checkout and `getBagView`, which picks the view. Other hooks, called for their effects, keep the
 * bag fresh and report it.
 */
import { useIsFocused } from '@react-navigation/native';

import { EDataSource } from '../../base/enums';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { parseProductDescription } from '../../data/products/parseProductDescription';
import { useLanguage } from '../../i18n/useLanguage';
import { openCheckout } from '../../navigation/openCheckout';
import { openProduct } from '../../navigation/openProduct';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { useThrottleCallback } from '../../ui/forms/useThrottleCallback';
import { usePromoMessage } from '../checkout/usePromoMessage';
import { useUnreadPayment } from '../checkout/useUnreadPayment';
import { getBagView } from './bagView';
import { useCart } from './cart';
import { withoutNulls, type LineItem } from './lineItems';
import { useMoveToWishlist } from './move/useMoveToWishlist';
import { useAutoRefetchCart } from './useAutoRefetchCart';
import { useBagLoadTime } from './useBagLoadTime';
import { useBagViewAnalytics } from './useBagViewAnalytics';

export const useBagScreen = () => {
  const { language } = useLanguage();
  const { isLoggedIn } = useCustomer();
  const { salesOrPrivateSalesEnabled } = useSalesInfo();
  const flags = useFeatureFlag();
  const { cart, cartCount, loadingCart, loadingDeleteItemsFromCart, error, refetch } = useCart();
  const { handleMoveItemToWishlist, loading: isMoving } = useMoveToWishlist();
  const cartItems = withoutNulls(cart?.items);

  useAutoRefetchCart();
  // Passes the focus along with a refetch, because a payment may have changed the bag.
  useUnreadPayment(useIsFocused(), () => void refetch());
  const onScreenImageLoaded = useBagLoadTime(cartItems, loadingCart);
  const { reportCheckout } = useBagViewAnalytics();
  const promoMessage = usePromoMessage(flags.multivariateMobileCartScreenPromoMessage);

  const handleNavigateToProduct = (item: LineItem) => {
    // A discount is allowed only if sales are known to be enabled; while that is undefined, the
    // product opens without one.
    const product = parseProductDescription({
      product: item,
      dataSource: EDataSource.APPSYNC,
      language,
      allowDiscount: salesOrPrivateSalesEnabled === true,
    });
    if (product) openProduct({ product, id: String(product.id), dataSource: EDataSource.APPSYNC });
  };

  const goToCheckout = () => {
    // Reported before the navigation, which also readies the bag's view for its next report to
    // Braze.
    reportCheckout();
    openCheckout({
      skus: cartItems.map(({ size }) => size.sku).filter(Boolean),
      cartToken: cart?.token,
      isLoggedIn,
      referringScreen: 'CART',
    });
  };
  // Created whatever the flag says, because hooks must run in the same order on every render; the
  // flag only chooses which handler is returned.
  const { throttledCallback: goToCheckoutOnce } = useThrottleCallback(goToCheckout);

  // `pieces` stays empty of a number until there is a bag, so `getBagView` can tell a bag that
  // hasn't loaded from one with 0 pieces.
  return {
    view: getBagView({ ...flags, pieces: cart && cartItems.length, error }),
    cart,
    cartCount,
    cartItems,
    loadingCart,
    loadingActions: loadingDeleteItemsFromCart || isMoving,
    error,
    retry: () => void refetch(),
    handleNavigateToProduct,
    handlePressGoToCheckout: flags.isButtonThrottlingEnabled ? goToCheckoutOnce : goToCheckout,
    handleMoveItemToWishlist,
    onScreenImageLoaded,
    promoMessage,
  };
};
