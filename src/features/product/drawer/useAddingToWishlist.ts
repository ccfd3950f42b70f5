/*
 * Sends a size to the wishlist and reports the outcome with a toast and an analytics event.
 * Success and failure each log first and then share one toast, whose button opens the wishlist in
 * both cases. A failure because the product is already in the wishlist looks like a success to the
 * customer but is logged as a failure.
 */
import { Variant } from '../../../base/toast';
import { EErrorPath, EErrorTypes } from '../../../data/errors/errorTypes';
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { openWishlist } from '../../../navigation/openWishlist';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useAppReview } from '../../../telemetry/appReview';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useDismissFailures } from '../../bag/useDismissFailures';
import { useFailureMessage } from '../../bag/useFailureMessage';
import { useAddItemsToWishlist } from '../useAddItemsToWishlist';
import type { ProductReports } from '../useProductReports';
import type { ToastPlace } from './useAddingToBag';

type AddingToWishlist = {
  isOneSize: boolean;
  /** Asked for when the answer is there: the drawer may have moved meanwhile. */
  findToastPlace: () => ToastPlace;
  log: ProductReports['logAddToBagOrWishlistEvent'];
};

/** Puts a size into the wishlist and tells the customer how it went. */
export const useAddingToWishlist = ({ isOneSize, findToastPlace, log }: AddingToWishlist) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const getFailureMessage = useFailureMessage(EErrorPath.WISHLIST);
  const dismissFailures = useDismissFailures();
  const { incrementCounterAddToWishlist } = useAppReview();

  // Used for both outcomes, so an error toast also offers the way to the wishlist and carries the
  // same test ID.
  const showToast = (variant: Variant, message: string) => {
    // Looked up on each call and not kept, so that channel and position match the drawer as it is
    // now and not as it was at the press.
    const { channel, position } = findToastPlace();
    addNotification(channel, {
      variant,
      position,
      message,
      testID: appTestIDs.PDP.addToWishlistBanner,
      ctaTitle: t('toast.view'),
      onPress: () => {
        void logAppEvent(EventType.InAppNotifWishlistClicked, 'pdp');
        openWishlist();
      },
    });
  };

  const handleAddItemsToWishlistSuccess = (size: SizeDetail) => {
    log(EventType.AddToWishlist, size, { success: SuccessState.SUCCESS });
    // Counts only additions that succeeded; a size that was there already ends in the error
    // handler and isn't counted.
    incrementCounterAddToWishlist();
    showToast(
      Variant.CONFIRMATION,
      isOneSize
        ? t('productInfo.itemAddedToWishlist')
        : t('productInfo.sizeAddedToWishlist', { value: size.conversion || size.number }),
    );
  };

  const handleAddItemsToWishlistError = (error: unknown, size: SizeDetail) => {
    // The type decides the look of the toast, and the message goes to both the customer and the
    // event.
    const { errorType, message: errorMessage } = getFailureMessage(error);
    log(EventType.AddToWishlist, size, { success: SuccessState.FAIL, errorMessage });
    // A size that is there already is what the customer wanted.
    const isThere = errorType === EErrorTypes.PRODUCT_IN_WISHLIST;
    showToast(isThere ? Variant.CONFIRMATION : Variant.ERROR, errorMessage);
  };

  const { addItemsToWishlist, isLoading } = useAddItemsToWishlist({
    onSuccess: handleAddItemsToWishlistSuccess,
    onError: handleAddItemsToWishlistError,
  });
  return {
    // Passes on whatever arguments `useAddItemsToWishlist` accepts, so a change to its parameters
    // reaches the callers through the type.
    addItemsToWishlist: (...wish: Parameters<typeof addItemsToWishlist>) => {
      // Has to come before the request: dismissing later could also remove the toast that reports
      // this attempt's own failure.
      dismissFailures(NotificationsKey.PDP, NotificationsKey.PDP_DRAWER);
      void addItemsToWishlist(...wish);
    },
    isWishlistLoading: isLoading,
  };
};
