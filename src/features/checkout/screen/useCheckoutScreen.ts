import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';

import { Position, Variant } from '../../../base/toast';
import { useTranslation } from '../../../i18n/useTranslation';
import type { DraftOrderParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { monitoring } from '../../../platform/monitoring';
import { useCountry } from '../../../state/country';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useDelayedLoading } from '../../../ui/feedback/useDelayedLoading';
import { useLoadingOverlayVisibility } from '../../../ui/feedback/useLoadingOverlayVisibility';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useBackKey } from '../../../ui/useBackKey';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';
import { mapPaymentMethodToAnalytics } from '../orderForAnalytics';
import { comparePrices, type PriceContext } from './priceChange';
import { useCheckoutInBackground } from './useCheckoutInBackground';
import { useLeaveCheckout } from './useLeaveCheckout';

/** Shows a toast each time a new destination has changed the currency, taxes or duties. */
const usePriceToasts = (isLoading: boolean, isFocused: boolean) => {
  const { t } = useTranslation();
  const { order } = useCheckout();
  const { addNotification } = useNotification();
  const seen = useRef<PriceContext>({});

  const compare = useEffectEvent(() => {
    if (isLoading || !isFocused || !order) return;
    const { seen: now, message } = comparePrices(seen.current, order);
    seen.current = now;
    if (!message) return;
    addNotification(NotificationsKey.CHECKOUT, {
      variant: Variant.CONFIRMATION,
      position: Position.TOP,
      message: t(message),
      ctaTitle: t('toast.dismiss'),
      dismissTimeout: timings.time10000,
    });
  });
  useEffect(() => compare(), [order, isLoading, isFocused]);
};

const useBeginCheckout = (skus: readonly string[] | undefined, isFocused: boolean) => {
  const { country } = useCountry();
  const { order, allItems, values, savedCards } = useCheckout();
  const { startCheckoutTime } = useCheckoutTime();
  const isStarted = useRef(false);

  const begin = useEffectEvent(() => {
    if (isStarted.current || !skus?.length) return;
    isStarted.current = true;
    startCheckoutTime();
    void logAppEvent(EventType.BeginCheckout, {
      itemCount: skus.length,
      formattedTotal: order?.prices.totalFormatted ?? '',
      itemIds: (allItems ?? []).map(({ id }) => id).join(','),
      itemSubtotals: (allItems ?? []).map(({ prices }) => prices.subTotalFormatted).join(','),
      currency: order?.currency.code ?? '',
      paymentMethod: mapPaymentMethodToAnalytics(values.paymentMethod, values.creditCardType) ?? '',
      savedPaymentAvailable: savedCards?.length ? '1' : '0',
      browsingCountry: country,
      shippingCountry: order?.selectedShippingAddress.countryCode ?? '',
    });
  });
  useEffect(() => {
    if (isFocused) begin();
  }, [isFocused]);
};

/**
 * Whether this checkout has its first prices. Until then, `useCheckout()` may return the prices of an earlier
 * checkout.
 */
const useIsPriced = (skus: readonly string[] | undefined, isLoading: boolean) => {
  const { values } = useCheckout();
  const [isPriced, setIsPriced] = useState(!skus?.length);
  const isOpen = Boolean(values.skus?.length);
  if (!isPriced && isOpen && !isLoading) setIsPriced(true);
  return isPriced;
};

/** How many images must have loaded before the screen counts as ready. */
const FIRST_PIECES = 3;

/** Reports the loading time once the prices and the first images are there. */
const useCheckoutScreenTTI = (isLoading: boolean, pieces: number) => {
  const ended = useRef(new Set<number>());
  const isReported = useRef(false);

  const report = () => {
    const target = Math.min(FIRST_PIECES, pieces);
    if (isReported.current || isLoading || target === 0 || ended.current.size < target) return;
    isReported.current = true;
    monitoring.addTiming('screen_load_time');
  };
  const follow = useEffectEvent(report);
  useEffect(() => follow(), [isLoading, pieces]);

  return (place: number) => {
    if (place >= FIRST_PIECES) return;
    ended.current.add(place);
    report();
  };
};

type Swipeable = {
  getParent: () => Swipeable | undefined;
  setOptions: (options: { gestureEnabled: boolean }) => void;
};

/**
 * Allows or disables the back swipe. Includes the parent navigators, because a swipe on the first screen of a
 * nested stack closes the whole stack.
 */
const allowSwipe = (screen: Swipeable | undefined, gestureEnabled: boolean) => {
  screen?.setOptions({ gestureEnabled });
  if (screen) allowSwipe(screen.getParent(), gestureEnabled);
};

/** Disables the back key and the back swipe while an order is being placed. */
const useStayWhilePlacing = () => {
  const { isPlacingOrder } = useCheckout();
  const navigation = useNavigation();
  useBackKey(() => {}, isPlacingOrder);
  useLayoutEffect(() => {
    if (!isPlacingOrder || Platform.OS !== 'ios') return undefined;
    allowSwipe(navigation, false);
    return () => allowSwipe(navigation, true);
  }, [navigation, isPlacingOrder]);
};

export const useCheckoutScreen = () => {
  const { params } = useRoute<RouteProp<DraftOrderParams, typeof ERoute.START_CHECKOUT>>();
  const { skus, cartToken } = params ?? {};
  const isFocused = useIsFocused();
  const { country } = useCountry();
  const { navigateToLocalizeLink } = useLocalizeLink();
  const checkout = useCheckout();
  const { openOrder, setCanLoadPaymentMethods, order, allItems = [], values } = checkout;

  const isPaying = checkout.loadingPlaceOrder || checkout.loadingConfirmOrder;
  const isLoading =
    isFocused &&
    (isPaying || checkout.orderLoading || checkout.loadingPaymentMethods || checkout.loadingStripe);
  const isPriced = useIsPriced(skus, isLoading);
  // Covers the checkout until the payment has ended, even if the payment page closes earlier. The delay gives
  // Apple Pay time to open its own sheet.
  const isPaymentCovered = useDelayedLoading(isPaying, timings.time66);
  const isWaitCovered = useLoadingOverlayVisibility(isLoading && !isPaying && isPriced);
  // True after an order: the form has no items any more.
  const isOrdered = isPriced && Boolean(skus?.length) && !values.skus?.length;

  useEffect(() => openOrder({ skus, cartToken }), [openOrder, skus, cartToken]);
  useEffect(() => setCanLoadPaymentMethods(true), [setCanLoadPaymentMethods]);
  useCheckoutInBackground(isLoading);
  usePriceToasts(isLoading || !isPriced, isFocused);
  useBeginCheckout(skus, isFocused);
  const { handleBack } = useLeaveCheckout();
  useStayWhilePlacing();

  const handleContactLink = () => {
    navigateToLocalizeLink(ELinks.CONTACT_US);
    void logAppEvent(EventType.CheckoutContactClicked, {
      paymentMethod: values.paymentMethod ?? '',
      shippingCountry: values.shippingAddress?.countryCode ?? country,
      itemCount: skus?.length ?? 0,
      currency: order?.currency.code ?? '',
      total: order?.prices.total,
    });
  };

  return {
    handleBack,
    handleContactLink,
    isLoading,
    isPriced,
    /** There is no price that the customer could agree to. */
    isPriceMissing: !isPriced || checkout.isUnpriced,
    /** After an order, a customer who returns to the checkout must be able to press its back button. */
    isCovered: !isPriced || isPaymentCovered || isWaitCovered || (isOrdered && !isFocused),
    loyaltyPoints: checkout.loyaltyPoints ?? 0,
    onImageLoadEnded: useCheckoutScreenTTI(isLoading, allItems.length),
  };
};
