import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import { Position } from '../../../base/toast';
import type { ProductSummary } from '../../../data/products/productSummary';
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { UNI_SIZE } from '../../../data/sizes/sortSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { useCustomer } from '../../../state/customer';
import { type Initiator, captureInitiator, onCustomerChange } from '../../../state/initiator';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useThrottleCallback } from '../../../ui/forms/useThrottleCallback';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { titleOf } from '../../bag/lineItems';
import type { ToastPlacement } from '../../bag/useItemErrorToast';
import type { ProductInfo } from '../productInfo';
import { useAddItemsToCart } from '../useAddItemsToCart';
import { useAddItemsToWishlist } from '../useAddItemsToWishlist';
import type { ProductAnalytics } from '../useProductAnalytics';
import type { DrawerMotion } from './useDrawerMotion';

/** The button that has opened the size sheet. */
enum ESizeSheetMode {
  BAG = 'bag',
  WISHLIST = 'wishlist',
}

const events = {
  [ESizeSheetMode.BAG]: {
    button: EventType.ProductDetailsPageAddtocartbuttonClicked,
    sizeGuide: EventType.ProductDetailsPageSizeguidemodalAtcClicked,
  },
  [ESizeSheetMode.WISHLIST]: {
    button: EventType.ProductDetailsPageAddtowishlistbuttonClicked,
    sizeGuide: EventType.ProductDetailsPageSizeguidemodalAtwClicked,
  },
} as const;

/**
 * A press that has opened the size sheet. `oneSize` is set if the product turns out to have only one size.
 */
type SheetPress = { initiator: Initiator; oneSize?: SizeDetail };

const overDrawer: ToastPlacement = { channel: NotificationsKey.PDP_DRAWER, position: Position.TOP };
const overGallery: ToastPlacement = { channel: NotificationsKey.PDP, position: Position.BOTTOM };

type Buying = {
  product: ProductSummary;
  info: ProductInfo | undefined;
  motion: Pick<DrawerMotion, 'animationValue'>;
  reports: ProductAnalytics;
  /** Makes the page show the carousel's product at once. Returns whether the page had to change. */
  showCarouselProduct: () => boolean;
  isShownInCarousel: (productId: string) => boolean;
};

/**
 * Adds the product to the bag or the wishlist. If there are several sizes, the customer chooses one first.
 */
export const useAddToBagOrWishlist = ({
  product,
  info,
  motion,
  reports,
  showCarouselProduct,
  isShownInCarousel,
}: Buying) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { customerId } = useCustomer();
  const [mode, setMode] = useState(ESizeSheetMode.BAG);
  const [sheetPress, setSheetPress] = useState<SheetPress>();
  const isOfCustomer = useSyncExternalStore(
    onCustomerChange,
    () => sheetPress?.initiator.isSameCustomer() ?? false,
  );

  const firstSize = info?.sizeDetails[0];
  const oneSize = firstSize?.name === UNI_SIZE ? firstSize : undefined;
  // The effect below adds `oneSize` to the bag or the wishlist, so set it only once for each press.
  if (sheetPress && !sheetPress.oneSize && oneSize) setSheetPress({ ...sheetPress, oneSize });
  const log = reports.logAddToBagOrWishlistEvent;

  const adding = {
    product: {
      id: String(product.id),
      title: titleOf({ brand: { name: product.brandName }, name: product.name }),
      isOneSize: Boolean(oneSize),
      log,
    },
    // While the drawer is moving, it already covers the gallery, so the toast appears over the drawer.
    findToastPlace: (productId: string) => {
      if (!isShownInCarousel(productId)) return undefined;
      return motion.animationValue.get() === 0 ? overGallery : overDrawer;
    },
  };
  const { addItemsToCart, isCartLoading } = useAddItemsToCart(adding);
  const { addItemsToWishlist, isWishlistLoading } = useAddItemsToWishlist(adding);

  /** A guest logs in first, and the size is added after that. */
  const addToWishlist = (size: SizeDetail) => {
    if (customerId) {
      addItemsToWishlist(size);
      return;
    }
    navigation.navigate(ERoute.LOGIN_REGISTER, {
      onLoginRegisterSuccess: (login) => addItemsToWishlist(size, Number(login.customerId)),
      banner: t('wishlist.loginInfo'),
      referringScreen: ERoute.PRODUCT_DETAIL,
    });
  };

  // Ignores the second tap of a double tap, even if the shop has already responded to the first one.
  const { throttledCallback: addOneSizeToCart } = useThrottleCallback(
    addItemsToCart,
    timings.time500,
  );
  const { throttledCallback: addOneSizeToWishlist } = useThrottleCallback(
    addToWishlist,
    timings.time500,
  );

  const press = (pressed: ESizeSheetMode, addOneSize: (size: SizeDetail) => void) => {
    // True if the page has only now changed to this product: its sizes aren't known yet.
    const wasBehind = showCarouselProduct();
    if (!wasBehind) log(events[pressed].button);
    if (oneSize && !wasBehind) {
      addOneSize(oneSize);
      return;
    }
    setMode(pressed);
    setSheetPress({ initiator: captureInitiator(navigation) });
  };

  const handleSizePress = (size: SizeDetail) =>
    mode === ESizeSheetMode.BAG ? addItemsToCart(size) : addToWishlist(size);

  // If the sizes arrive after the press and there is only one, this size is added without a choice.
  const pickOneSize = useEffectEvent(() => {
    if (sheetPress?.oneSize && sheetPress.initiator.isStillOnScreen())
      handleSizePress(sheetPress.oneSize);
  });
  useEffect(() => pickOneSize(), [sheetPress]);

  return {
    hasOneSize: oneSize !== undefined,
    isCartLoading,
    isWishlistLoading,
    isSheetOpen: isOfCustomer && !sheetPress?.oneSize,
    closeSheet: () => setSheetPress(undefined),

    handlePressAddToBag: () => press(ESizeSheetMode.BAG, addOneSizeToCart),
    handlePressAddToWishlist: () => press(ESizeSheetMode.WISHLIST, addOneSizeToWishlist),
    handleSizePress,
    logSizeGuideFromSheet: () => void logAppEvent(events[mode].sizeGuide),
  };
};
