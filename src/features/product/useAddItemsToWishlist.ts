/*
 * Adds a size to a customer's wishlist and reports the outcome to analytics and in a toast.
 * `useAddToWishlist` does the sending alone and needs only a sku and a customer id.
 * `useAddItemsToWishlist` puts the product page's part around it: it settles the customer id,
 * passes the product as it was at the press, and picks the toast. A size that is already on the
 * wishlist comes back as a failure, but the customer sees it as a confirmation.
 */
import { Variant } from '../../base/toast';
import { useAddToWishlistMutation } from '../../data/commerce/operations';
import { EErrorPath, EErrorTypes } from '../../data/errors/errorTypes';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { openWishlist } from '../../navigation/openWishlist';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { useAsyncAction } from '../../state/useAsyncAction';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../telemetry/analytics/parameterValues';
import { useAppReview } from '../../telemetry/appReview';
import { appTestIDs } from '../../ui/testIDs';
import { useNotification } from '../../ui/toasts/notifications';
import { type ToastPlacement, useItemErrorToast } from '../bag/useItemErrorToast';
import { useShippingCountry, useWishlistVariables } from '../wishlist/useWishlistVariables';
import { wishlistOf } from '../wishlist/wishlistOf';
import type { Adding, WantedProduct } from './useAddItemsToCart';

/**
 * Adds a size to the wishlist. If the response gets lost, the wishlist is fetched to see whether it worked.
 */
export const useAddToWishlist = () => {
  const { languageCode } = useLanguage();
  const countryCode = useShippingCountry();
  const [mutate] = useAddToWishlistMutation();
  const wishlistVariables = useWishlistVariables();

  return (sku: string, customerId: number) => {
    // The wishlist is addressed with the id that was passed in, which can be newer than the one
    // the hooks know right after a login.
    const wishlist = wishlistOf({ ...wishlistVariables, customerId });
    const variables = { languageCode, countryCode, customerId, skus: [sku] };
    return sendChange({
      name: `put ${sku} on the wishlist of ${customerId}`,
      // A response without a result gives a falsy value instead of 'added', so it doesn't pass for
      // a success.
      send: async () => (await mutate({ variables })).data?.addItemsToWishList && 'added',
      // If the wishlist can't be read or lacks the sku, the answer is undefined, and the addition
      // is not taken as done.
      lookUp: async () => ((await wishlist.read())?.includes(sku) ? 'added' : undefined),
    }).finally(() => void wishlist.refresh());
  };
};

/** Adds a size to the wishlist, and shows a toast with the result. */
export const useAddItemsToWishlist = ({ product, findToastPlace }: Adding) => {
  const { t } = useTranslation();
  const { customerId: knownCustomerId } = useCustomer();
  const { addNotification } = useNotification();
  const failures = useItemErrorToast(EErrorPath.WISHLIST);
  const { incrementCounterAddToWishlist } = useAppReview();
  const wish = useAddToWishlist();

  // Used for confirmations and for errors that have a place. Both get the button that opens the
  // wishlist.
  const showToast = ({ channel, position }: ToastPlacement, variant: Variant, message: string) =>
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

  // Called whether or not the customer is still on the screen, so both the event and the counter
  // for the app review include additions whose toast was never shown.
  const reportSuccess = (size: SizeDetail, { log }: WantedProduct) => {
    log(EventType.AddToWishlist, size, { success: SuccessState.SUCCESS });
    incrementCounterAddToWishlist();
  };

  const { run, isLoading } = useAsyncAction({
    subject: product.id,
    // The product isn't needed for sending. It is passed along so that the handlers describe the
    // product of the press, not the one the page shows later.
    send: (size: SizeDetail, customerId: number, _: WantedProduct) => wish(size.sku, customerId),
    onDone: (_, size, __, wanted) => {
      reportSuccess(size, wanted);
      const place = findToastPlace(wanted.id);
      // The page shows another product by now, so a toast would be about the wrong one.
      if (!place) return;
      showToast(
        place,
        Variant.CONFIRMATION,
        wanted.isOneSize
          ? t('productInfo.itemAddedToWishlist')
          : t('productInfo.sizeAddedToWishlist', { value: size.conversion || size.number }),
      );
    },
    onDoneAway: (_, size, __, wanted) => reportSuccess(size, wanted),
    onFailure: (failure, isStillOnScreen, size, _, { id, title, log }) => {
      const place = isStillOnScreen ? findToastPlace(id) : undefined;
      const { errorType, message } = failures.describe(failure);
      // This also logs a size that was already on the wishlist as failed, although its toast is a
      // confirmation.
      log(EventType.AddToWishlist, size, { success: SuccessState.FAIL, errorMessage: message });
      // A size that is already on the wishlist is no error.
      const isThere = errorType === EErrorTypes.PRODUCT_IN_WISHLIST;
      // With a place, the toast appears there. Without one, a size that is already on the wishlist
      // needs no message, while a real error is still shown, with the product's title and the
      // action, because the customer may be looking at something else.
      if (place) showToast(place, isThere ? Variant.CONFIRMATION : Variant.ERROR, message);
      else if (!isThere) {
        failures.show(failure, {
          place,
          names: [title],
          action: t('productDescription.addToWishlistButtonTitle'),
        });
      }
    },
  });
  return {
    /** Right after a login, `useCustomer` doesn't have the customer's id yet: pass it as `newCustomerId`. */
    addItemsToWishlist: (size: SizeDetail, newCustomerId?: number) => {
      // The known id wins over the passed one. With neither, nothing is sent and nothing is shown,
      // so the caller has to see to the login first.
      const customerId = knownCustomerId || newCustomerId;
      if (customerId) void run(size, customerId, product);
    },
    isWishlistLoading: isLoading,
  };
};
