import { Variant } from '../../base/toast';
import { useAddToWishlistMutation } from '../../data/commerce/operations';
import { EErrorPath, EErrorTypes } from '../../data/errors/errorTypes';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { openWishlist } from '../../navigation/openWishlist';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../telemetry/analytics/parameterValues';
import { useAppReview } from '../../telemetry/appReview';
import { appTestIDs } from '../../ui/testIDs';
import { useNotification } from '../../ui/toasts/notifications';
import { useOneAtATime } from '../../ui/toasts/useOneAtATime';
import { useShippingCountry } from '../bag/shippingCountry';
import { useFailureMessage } from '../bag/useFailureMessage';
import { readWishes } from '../wishlist/readWishes';
import { refreshWishlist } from '../wishlist/refreshWishlist';
import { useWishlistVariables } from '../wishlist/useWishlistVariables';
import type { ToastPlace } from './useAddItemsToCart';
import type { ProductReports } from './useProductReports';

type AddToWishlistHandlers = {
  onSuccess: (size: SizeDetail) => void;
  onError: (error: unknown, size: SizeDetail) => void;
};

/** The request alone. An unclear outcome is looked up on the wishlist. */
export const useAddItemsToWishlist = ({ onSuccess, onError }: AddToWishlistHandlers) => {
  const { languageCode } = useLanguage();
  const { customerId: knownCustomerId } = useCustomer();
  const countryCode = useShippingCountry();
  const [mutate] = useAddToWishlistMutation();
  const wishlistVariables = useWishlistVariables();
  const { run, isLoading } = useOneAtATime();

  /** Right after a login, only the caller knows the customer's id. */
  const addItemsToWishlist = async (size: SizeDetail, newCustomerId?: number) => {
    const customerId = knownCustomerId || newCustomerId;
    if (!customerId) return;
    const wishlist = { ...wishlistVariables, customerId };
    const variables = { languageCode, countryCode, customerId, skus: [size.sku] };
    await run(() =>
      sendChange({
        name: `put ${size.sku} on the wishlist of ${customerId}`,
        send: async () => (await mutate({ variables })).data?.addItemsToWishList && 'added',
        lookUp: async () => ((await readWishes(wishlist)).includes(size.sku) ? 'added' : undefined),
      }).finally(() => void refreshWishlist(wishlist)),
    ).then(
      (answer) => answer && onSuccess(size),
      (error: unknown) => onError(error, size),
    );
  };

  return { addItemsToWishlist, isLoading };
};

type AddingToWishlist = {
  isOneSize: boolean;
  /** Asked for when the answer is there: the drawer may have moved meanwhile. */
  findToastPlace: () => ToastPlace;
  log: ProductReports['logAddToBagOrWishlistEvent'];
};

/** Puts a size into the wishlist and shows the customer how it went. */
export const useAddToWishlistWithToast = ({ isOneSize, findToastPlace, log }: AddingToWishlist) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const getFailureMessage = useFailureMessage(EErrorPath.WISHLIST);
  const { incrementCounterAddToWishlist } = useAppReview();

  const showToast = (variant: Variant, message: string) => {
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
    incrementCounterAddToWishlist();
    showToast(
      Variant.CONFIRMATION,
      isOneSize
        ? t('productInfo.itemAddedToWishlist')
        : t('productInfo.sizeAddedToWishlist', { value: size.conversion || size.number }),
    );
  };

  const handleAddItemsToWishlistError = (error: unknown, size: SizeDetail) => {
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
    addItemsToWishlist: (...wish: Parameters<typeof addItemsToWishlist>) =>
      void addItemsToWishlist(...wish),
    isWishlistLoading: isLoading,
  };
};
