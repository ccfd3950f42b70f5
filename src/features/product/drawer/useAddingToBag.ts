/*
 * Sends a size to the bag and turns the outcome into a toast, an analytics event and, for a
 * failure, a log entry. Adding first clears earlier failure toasts, then starts the request; the
 * callbacks given to `useAddItemsToCart` do the rest when it ends. The toast for a success leads
 * on to the checkout, which reads the bag at the moment of the press.
 */
import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo } from '../../../base/logs/logs';
import { type Position, Variant } from '../../../base/toast';
import { useLatestRef } from '../../../base/useLatestRef';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { REFETCH_CART_ERROR_CODE } from '../../../data/errors/orderErrors';
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckout } from '../../../navigation/openCheckout';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useCart } from '../../bag/cart';
import { useDismissFailures } from '../../bag/useDismissFailures';
import { useFailureMessage } from '../../bag/useFailureMessage';
import { useAddItemsToCart } from '../useAddItemsToCart';
import type { ProductReports } from '../useProductReports';

export type ToastPlace = { channel: NotificationsKey; position: Position };

type AddingToBag = {
  /**
   * Decides only the wording of the success toast: with one size there is no size worth naming.
   */
  isOneSize: boolean;
  /**
   * Fixed for a render, unlike the wishlist's `findToastPlace`, which is called when the toast is
   * shown.
   */
  toastPlace: ToastPlace;
  log: ProductReports['logAddToBagOrWishlistEvent'];
};

/** From the toast straight on to paying for all that is in the bag by then. */
const useCheckoutOfBag = () => {
  const { isLoggedIn } = useCustomer();
  const { cart } = useCart();
  // The toast keeps the function it was given when it appeared. Through the ref, a later press
  // still sees the current bag and login instead of those from that earlier render.
  const latest = useLatestRef({ cart, isLoggedIn });

  return () => {
    void logAppEvent(EventType.InAppNotifCheckoutClicked, 'pdp', 'bag');
    const bag = latest.current.cart;
    // A missing item or an empty SKU becomes an empty array, which `flatMap` drops. A bag that
    // hasn't loaded gives an empty list and no token.
    openCheckout({
      skus: (bag?.items ?? []).flatMap((item) => item?.size.sku || []),
      cartToken: bag?.token,
      isLoggedIn: latest.current.isLoggedIn,
    });
  };
};

/** Puts a size into the bag and tells the customer how it went. */
export const useAddingToBag = ({ isOneSize, toastPlace, log }: AddingToBag) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const checkOut = useCheckoutOfBag();
  const getFailureMessage = useFailureMessage(EErrorPath.CART);
  const dismissFailures = useDismissFailures();
  const { channel, position } = toastPlace;

  const { addItemsToCart, isLoading } = useAddItemsToCart({
    onSuccess: (size) => {
      log(EventType.AddToCart, size, { success: SuccessState.SUCCESS });
      addNotification(channel, {
        variant: Variant.CONFIRMATION,
        position,
        message: isOneSize
          ? t('productInfo.itemAdded')
          : t('productInfo.sizeAdded', { value: size.conversion || size.number }),
        testID: appTestIDs.PDP.addToBagBanner,
        ctaTitle: t('toast.checkout'),
        onPress: checkOut,
      });
    },
    onError: (error, size) => {
      // An error that is a string already serves as the message, while anything else is translated
      // by `getFailureMessage`. The refetch code is the exception: the customer reads the text for
      // a missing cart, but the event and the log below still get `text`.
      const isTold = typeof error === 'string';
      const text = isTold ? error : getFailureMessage(error).message;
      addNotification(channel, {
        variant: Variant.ERROR,
        position,
        message: error === REFETCH_CART_ERROR_CODE ? t('error.cartNotFound') : text,
        testID: isTold ? undefined : appTestIDs.PDP.addToBagBanner,
        ctaTitle: t('toast.dismiss'),
      });
      log(EventType.AddToCart, size, { success: SuccessState.FAIL, errorMessage: text });
      logDDInfo('Error while adding items to the cart', {
        phase: ELogsPhase.CART,
        errorMessage: text,
      });
    },
  });
  return {
    addItemsToCart: (size: SizeDetail) => {
      // Clears both channels, because an earlier failure may have been shown over the gallery or
      // over the drawer.
      dismissFailures(NotificationsKey.PDP, NotificationsKey.PDP_DRAWER);
      // Nobody awaits the promise: callers learn the outcome from `isCartLoading` and the toasts.
      void addItemsToCart(size);
    },
    isCartLoading: isLoading,
  };
};
