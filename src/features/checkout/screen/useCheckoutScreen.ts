import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Position, Variant } from '../../../base/toast';
import { useTranslation } from '../../../i18n/useTranslation';
import type { DraftOrderParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { useCountry } from '../../../state/country';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useLongWait } from '../../../ui/feedback/useLongWait';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../draftOrder';
import { mapPaymentMethodToAnalytics } from '../orderForAnalytics';
import { comparePrices, type PriceContext } from './priceChange';
import { useCheckoutInBackground } from './useCheckoutInBackground';
import { useCheckoutScreenTTI } from './useCheckoutScreenTTI';
import { useLeaveCheckout } from './useLeaveCheckout';

/** Says once for each change that another destination has another price. */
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
  const isBegun = useRef(false);

  const begin = useEffectEvent(() => {
    if (isBegun.current || !skus?.length) return;
    isBegun.current = true;
    startCheckoutTime();
    void logAppEvent(
      EventType.BeginCheckout,
      skus.length,
      order?.prices.totalFormatted ?? '',
      (allItems ?? []).map(({ id }) => id).join(','),
      (allItems ?? []).map(({ prices }) => prices.subTotalFormatted).join(','),
      order?.currency.code ?? '',
      mapPaymentMethodToAnalytics(values.paymentMethod, values.creditCardType) ?? '',
      savedCards?.length ? '1' : '0',
      country,
      order?.selectedShippingAddress.countryCode ?? '',
    );
  });
  useEffect(() => {
    if (isFocused) begin();
  }, [isFocused]);
};

/** Whether the shop has had its say on this checkout; until then the holder may have an earlier one. */
const useIsPriced = (skus: readonly string[] | undefined, isLoading: boolean) => {
  const { values } = useCheckout();
  const [isPriced, setIsPriced] = useState(!skus?.length);
  const isOpen = Boolean(values.skus?.length);
  if (!isPriced && isOpen && !isLoading) setIsPriced(true);
  return isPriced;
};

export const useCheckoutScreen = () => {
  const { params } = useRoute<RouteProp<DraftOrderParams, typeof ERoute.START_CHECKOUT>>();
  const { skus, cartToken } = params ?? {};
  const isFocused = useIsFocused();
  const { country } = useCountry();
  const { navigateToLocalizeLink } = useLocalizeLink();
  const checkout = useCheckout();
  const { openCheckout, setCanLoadPaymentMethods, order, allItems = [], values } = checkout;

  const isLoading =
    isFocused &&
    (checkout.orderLoading ||
      checkout.loadingConfirmOrder ||
      checkout.loadingPaymentMethods ||
      checkout.loadingPlaceOrder ||
      checkout.loadingStripe);
  const isPriced = useIsPriced(skus, isLoading);
  const isWaitingLong = useLongWait(isLoading);

  useEffect(() => openCheckout({ skus, cartToken }), [openCheckout, skus, cartToken]);
  useEffect(() => setCanLoadPaymentMethods(true), [setCanLoadPaymentMethods]);
  useCheckoutInBackground(isLoading);
  usePriceToasts(isLoading || !isPriced, isFocused);
  useBeginCheckout(skus, isFocused);
  const { handleBack } = useLeaveCheckout();

  const handleContactLink = () => {
    navigateToLocalizeLink(ELinks.CONTACT_US);
    void logAppEvent(
      EventType.CheckoutContactClicked,
      values.paymentMethod ?? '',
      values.shippingAddress?.countryCode ?? country,
      skus?.length ?? 0,
      order?.currency.code ?? '',
      order?.prices.total,
    );
  };

  return {
    handleBack,
    handleContactLink,
    isLoading,
    isPriced,
    /** There is nothing to agree to. */
    isPriceMissing: !isPriced || checkout.isUnpriced,
    /** A quick answer changes what it changes, and nothing flickers. */
    isCovered: !isPriced || isWaitingLong,
    loyaltyPoints: checkout.loyaltyPoints ?? 0,
    onImageLoadEnded: useCheckoutScreenTTI(isLoading, allItems.length),
  };
};
