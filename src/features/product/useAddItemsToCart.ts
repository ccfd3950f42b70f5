/*
 * Adds a size to the bag when the button is pressed, and reports the outcome to analytics and in a
 * toast. A press goes through `run`, which sends the addition and later calls one of the handlers
 * with the size, the product and the button key as they were at the press. Additions of products
 * with several sizes are also watched: if one is slow, the button key changes, which frees the
 * button for another size, while the same size stays blocked until its addition ends. A missing
 * bag is fetched again before the failure is reported.
 */
import { useRef, useState } from 'react';

import { ELogsPhase } from '../../base/logs/logNames';
import { logDDInfo } from '../../base/logs/logs';
import { Variant } from '../../base/toast';
import { useLatestRef } from '../../base/useLatestRef';
import { EErrorPath } from '../../data/errors/errorTypes';
import { REFETCH_CART_ERROR_CODE } from '../../data/errors/orderErrors';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { useTranslation } from '../../i18n/useTranslation';
import { openCheckout } from '../../navigation/openCheckout';
import { useCustomer } from '../../state/customer';
import { type Initiator, captureInitiator } from '../../state/initiator';
import { useAsyncAction } from '../../state/useAsyncAction';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../telemetry/analytics/parameterValues';
import { appTestIDs } from '../../ui/testIDs';
import { timings } from '../../ui/timings';
import { useNotification } from '../../ui/toasts/notifications';
import { useCart } from '../bag/cart';
import { isCartNotFound, MissingCartError } from '../bag/cartFailures';
import { type ToastPlacement, useItemErrorToast } from '../bag/useItemErrorToast';
import type { ProductAnalytics } from './useProductAnalytics';

/** The product at the time of the press. When the response arrives, the page may already show another one. */
export type WantedProduct = {
  id: string;
  title: string;
  isOneSize: boolean;
  log: ProductAnalytics['logAddToBagOrWishlistEvent'];
};

export type Adding = {
  product: WantedProduct;
  /** The place for a toast about this product; undefined if the page shows another product. */
  findToastPlace: (productId: string) => ToastPlacement | undefined;
};

/** Adds a piece. If the bag doesn't exist, a new one is fetched, so that the next press works. */
const useAddition = () => {
  const { addToCart, refetch } = useCart();
  return (sku: string) =>
    addToCart(sku).catch(async (failure: unknown) => {
      // The addition itself is not repeated. The failure is thrown again after the fetch, so the
      // customer still gets an error toast, and by then the new bag is there for the next press.
      if (isCartNotFound(failure)) {
        const reason =
          failure instanceof MissingCartError ? 'no cart token available' : 'cart token is invalid';
        logDDInfo(`Tried to add Item to Cart but ${reason}`, { phase: ELogsPhase.CART });
        await refetch();
      }
      throw failure;
    });
};

const TIMEOUT = timings.time3000;

/**
 * Falls back to the size's own number if there is no converted one.
 */
const nameOf = ({ conversion, number }: SizeDetail) => conversion || number;

/** If it takes long to add a size, the customer can add another size of the product meanwhile. */
const useSlowAdditions = (productId: string) => {
  // Additions that have not ended, by sku, with the customer who started each. It is a ref because
  // `isUnderWay` needs the current entries at the moment of a press, and a change needs no render.
  const underWay = useRef(new Map<string, Initiator>());
  // How many additions have been slow, counted per product, so that a slow one doesn't change the
  // button of another product. It is state because a new count has to render a new `buttonKey`:
  // for product 1, the key goes from "1 0" to "1 1".
  const [slowCounts, setSlowCounts] = useState<{ readonly [Id in string]?: number }>({});
  return {
    /** Changes if an addition takes longer than `TIMEOUT`, so that the button can be pressed again. */
    buttonKey: `${productId} ${slowCounts[productId] ?? 0}`,
    // An addition that another customer started doesn't block the size.
    isUnderWay: (sku: string) => underWay.current.get(sku)?.isSameCustomer() ?? false,
    watch(sku: string, addition: Promise<unknown>) {
      underWay.current.set(sku, captureInitiator());
      const giveWay = () =>
        setSlowCounts((counts) => ({ ...counts, [productId]: (counts[productId] ?? 0) + 1 }));
      const timer = setTimeout(giveWay, TIMEOUT);
      // The caller gets the addition's own result or failure. Either way the timer is stopped, so
      // a quick addition leaves the key as it is, and the sku can be added again.
      return addition.finally(() => {
        clearTimeout(timer);
        underWay.current.delete(sku);
      });
    },
  };
};

/** Opens the checkout from the toast, with everything that is in the bag by then. */
const useCheckoutOfBag = () => {
  const { isLoggedIn } = useCustomer();
  const { cart } = useCart();
  // A toast can be pressed long after the render that created it. Reading the bag and the login
  // through the ref keeps `checkOut` from using the values of that render.
  const latest = useLatestRef({ cart, isLoggedIn });

  return () => {
    void logAppEvent(EventType.InAppNotifCheckoutClicked, {
      fromScreen: 'pdp',
      destination: 'bag',
    });
    const bag = latest.current.cart;
    // Items that are null or have no sku are left out, and a missing bag gives an empty list.
    openCheckout({
      skus: (bag?.items ?? []).flatMap((item) => item?.size.sku || []),
      cartToken: bag?.token,
      isLoggedIn: latest.current.isLoggedIn,
    });
  };
};

/** Adds a size to the bag, and shows a toast with the result. */
export const useAddItemsToCart = ({ product, findToastPlace }: Adding) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const addition = useAddition();
  const checkOut = useCheckoutOfBag();
  const failures = useItemErrorToast(EErrorPath.CART);

  const { buttonKey, isUnderWay, watch } = useSlowAdditions(product.id);
  const reportSuccess = (size: SizeDetail, { log }: WantedProduct) =>
    log(EventType.AddToCart, size, { success: SuccessState.SUCCESS });

  const { run, isLoading } = useAsyncAction({
    subject: buttonKey,
    // `send` doesn't use the turn, but it has to be among the arguments of `run` so that
    // `onFailure` receives it. A product with one size isn't watched, since there is no other size
    // to choose meanwhile.
    send: (size: SizeDetail, { isOneSize }: WantedProduct, _turn: string) =>
      isOneSize ? addition(size.sku) : watch(size.sku, addition(size.sku)),
    // Success is reported before the place is looked up: the size is in the bag even if the page
    // shows another product by now and there is no toast.
    onDone: (_, size, wanted) => {
      reportSuccess(size, wanted);
      const place = findToastPlace(wanted.id);
      if (!place) return;
      addNotification(place.channel, {
        variant: Variant.CONFIRMATION,
        position: place.position,
        message: wanted.isOneSize
          ? t('productInfo.itemAdded')
          : t('productInfo.sizeAdded', { value: nameOf(size) }),
        testID: appTestIDs.PDP.addToBagBanner,
        ctaTitle: t('toast.checkout'),
        onPress: checkOut,
      });
    },
    // Without the screen there is no toast, but the addition still counts in analytics.
    onDoneAway: (_, size, wanted) => reportSuccess(size, wanted),
    onFailure: (failure, isStillOnScreen, size, { id, title, log }, turnAtPress) => {
      // For a missing bag the logs get a fixed code. The toast below is built from the failure
      // itself.
      const errorMessage = isCartNotFound(failure)
        ? REFETCH_CART_ERROR_CODE
        : failures.describe(failure, true).message;
      log(EventType.AddToCart, size, { success: SuccessState.FAIL, errorMessage });
      logDDInfo('Error while adding items to the cart', { phase: ELogsPhase.CART, errorMessage });
      // The size is named only if the key has changed since the press. By then the customer may
      // have pressed another size, and the toast has to tell which one failed.
      failures.show(failure, {
        place: isStillOnScreen && findToastPlace(id),
        names: [title],
        size:
          buttonKey === turnAtPress
            ? undefined
            : t('productInfo.labelSize', { size: nameOf(size) }),
        isAddition: true,
        testID: appTestIDs.PDP.addToBagBanner,
      });
    },
  });
  return {
    addItemsToCart: (size: SizeDetail) => {
      // After a slow addition the new key lets `run` start again, so this check is what keeps the
      // same size from being added twice.
      if (!isUnderWay(size.sku)) void run(size, product, buttonKey);
    },
    isCartLoading: isLoading,
  };
};
