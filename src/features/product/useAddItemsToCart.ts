import { ELogsPhase } from '../../base/logs/logNames';
import { logDDInfo } from '../../base/logs/logs';
import { type Position, Variant } from '../../base/toast';
import { useLatestRef } from '../../base/useLatestRef';
import { EErrorPath } from '../../data/errors/errorTypes';
import { REFETCH_CART_ERROR_CODE } from '../../data/errors/orderErrors';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../i18n/useTranslation';
import { openCheckout } from '../../navigation/openCheckout';
import { useCustomer } from '../../state/customer';
import { useStorage } from '../../state/storage';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../telemetry/analytics/parameterValues';
import { appTestIDs } from '../../ui/testIDs';
import type { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useOneAtATime } from '../../ui/toasts/useOneAtATime';
import { useCart } from '../bag/cart';
import { isCartForgotten } from '../bag/isCartForgotten';
import { useFailureMessage } from '../bag/useFailureMessage';
import type { ProductReports } from './useProductReports';

type AddToCartHandlers = {
  /** Once the server has the size in the bag. */
  onSuccess: (size: SizeDetail) => void;
  /**
   * Given a message for the customer, what the request failed with, or `REFETCH_CART_ERROR_CODE`: the bag
   * had to be loaded anew, and what was to be added has to be added again.
   */
  onError: (error: unknown, size: SizeDetail) => void;
};

/** The request alone, with what is done about a bag that the shop has forgotten. */
export const useAddItemsToCart = ({ onSuccess, onError }: AddToCartHandlers) => {
  const { t } = useTranslation();
  const { cartToken } = useStorage();
  const { cart, addToCart, refetch } = useCart();
  const { run, isLoading } = useOneAtATime();

  const recover = async (message: string) => {
    logDDInfo(message, { phase: ELogsPhase.CART });
    await refetch();
    return REFETCH_CART_ERROR_CODE;
  };

  const explain = (failure: unknown) => {
    if (!isCartForgotten(failure)) throw failure;
    return recover('Tried to add Item to Cart but cart token is invalid');
  };

  /** Puts the size into the bag, or gives the reason why it isn't there. */
  const add = async (sku: string): Promise<unknown> => {
    if (!cart?.token && !cartToken) {
      return recover('Tried to add Item to Cart but no cart token available');
    }
    const changed = await addToCart(sku);
    const isInBag = changed?.items.some((item) => item?.size.sku === sku);
    return isInBag ? undefined : t('error.unavailableItem');
  };

  const addItemsToCart = async (size: SizeDetail) => {
    const outcome = await run(async () => ({
      failure: await add(size.sku)
        .catch(explain)
        .catch((error: unknown) => error),
    }));
    if (!outcome) return;
    if (outcome.failure === undefined) onSuccess(size);
    else onError(outcome.failure, size);
  };

  return { addItemsToCart, isLoading };
};

export type ToastPlace = { channel: NotificationsKey; position: Position };

type AddingToBag = {
  isOneSize: boolean;
  toastPlace: ToastPlace;
  log: ProductReports['logAddToBagOrWishlistEvent'];
};

/** From the toast straight on to paying for all that is in the bag by then. */
const useCheckoutOfBag = () => {
  const { isLoggedIn } = useCustomer();
  const { cart } = useCart();
  const latest = useLatestRef({ cart, isLoggedIn });

  return () => {
    void logAppEvent(EventType.InAppNotifCheckoutClicked, 'pdp', 'bag');
    const bag = latest.current.cart;
    openCheckout({
      skus: (bag?.items ?? []).flatMap((item) => item?.size.sku || []),
      cartToken: bag?.token,
      isLoggedIn: latest.current.isLoggedIn,
    });
  };
};

/** Puts a size into the bag and shows the customer how it went. */
export const useAddToBagWithToast = ({ isOneSize, toastPlace, log }: AddingToBag) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const checkOut = useCheckoutOfBag();
  const getFailureMessage = useFailureMessage(EErrorPath.CART);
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
      const isMessage = typeof error === 'string';
      const text = isMessage ? error : getFailureMessage(error).message;
      addNotification(channel, {
        variant: Variant.ERROR,
        position,
        message: error === REFETCH_CART_ERROR_CODE ? t('error.cartNotFound') : text,
        testID: isMessage ? undefined : appTestIDs.PDP.addToBagBanner,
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
    addItemsToCart: (size: SizeDetail) => void addItemsToCart(size),
    isCartLoading: isLoading,
  };
};
