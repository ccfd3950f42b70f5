import { useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { ENativeEvent } from '../../../base/nativeEventNames';
import { useAutoRetry } from '../../../base/useAutoRetry';
import { useNativeEvent } from '../../../base/useNativeEvent';
import { useLanguage } from '../../../i18n/useLanguage';
import { deviceInfo } from '../../../platform/deviceInfo';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';
import { useStorage } from '../../../state/storage';
import { useStripePlatformPay } from '../../../state/useStripePlatformPay';
import { useAppReview } from '../../../telemetry/appReview';
import { useBraze } from '../../../telemetry/engagement/braze';
import { useNotification } from '../../../ui/toasts/notifications';
import { useGetAddresses } from '../../addresses/savedAddresses';
import { evictLoyaltyPoints } from '../../loyalty/evictLoyaltyPoints';
import { useGetPaymentMethods } from '../../payments/paymentMethods';
import { useCompletePaymentRedirects } from '../../payments/useCompletePaymentRedirects';
import { useCheckoutTime } from '../checkoutTime';
import { createCheckout, type Checkout } from './createCheckout';
import type { Order } from './order';

/** The country that the order goes to, if it is known. Payment methods differ by country. */
const destinationOf = ({ draft, values }: Order) =>
  draft?.selectedShippingAddress.countryCode ?? values.shippingAddress?.countryCode;

/** Tells the order in progress about the customer, addresses, payment methods and so on. Renders nothing. */
export const CheckoutSync = ({ onOpen }: { onOpen: (checkout: Checkout) => void }) => {
  const [checkout] = useState(createCheckout);
  const order = useSyncExternalStore(checkout.subscribe, checkout.order, checkout.order);
  const progress = useSyncExternalStore(checkout.subscribe, checkout.progress, checkout.progress);

  const flags = useFeatureFlag();
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  const { customerId, email } = useCustomer();
  const { lastUsedPaymentMethod, setLastUsedPaymentMethod } = useStorage();
  const { notifications: _shown, ...toasts } = useNotification();
  const { sendBrazeEvent } = useBraze();
  const { isApplePaySupported } = useStripePlatformPay();
  const appReview = useAppReview();
  const timers = useCheckoutTime();
  const addressBook = useGetAddresses();
  const payment = useGetPaymentMethods({
    countryCode: destinationOf(order) ?? country,
    skipPaymentMethodsQuery:
      flags.isMobileDelayedPaymentMethodsEnabled && !progress.canLoadPaymentMethods,
  });

  useLayoutEffect(() => {
    checkout.follow({
      facts: {
        customerId: customerId ?? 0,
        languageCode,
        country,
        deviceId: deviceInfo.uniqueId,
        addresses: addressBook.addresses,
        loadingAddresses: addressBook.loading,
        defaultAddress: addressBook.defaultAddress,
        paymentMethods: payment.paymentMethods,
        loadingPaymentMethods: payment.loading,
        paymentMethodLoaded: payment.paymentMethodLoaded,
        savedCards: payment.savedCards,
        loadingSavedCards: payment.loadingSavedCards,
        isCardSavingAvailable: payment.isCardSavingAvailable,
        mostRecentlyUsedSavedCard: payment.mostRecentlyUsedSavedCard,
        lastUsedPaymentMethod,
        isApplePayOffered: deviceInfo.platform === 'ios' && isApplePaySupported,
        isLastSavedCardPreferred: flags.isAutoSelectRecentlyUsedSavedCardEnabled,
        maxDraftRetries: flags.multivariateCreateDraftOrderMaxRetries,
      },
      services: {
        flags,
        customerEmail: email ?? '',
        ...toasts,
        sendBrazeEvent,
        appReview,
        timers,
        setLastUsedPaymentMethod,
        setDefaultAddress: addressBook.setDefaultAddress,
        refetchPaymentMethods: payment.refetchPaymentMethods,
        refetchSavedCards: payment.refetchSavedCards,
      },
    });
  });
  // An order may have changed the customer's loyalty points.
  useNativeEvent(ENativeEvent.REFRESH_CART, evictLoyaltyPoints);
  useCompletePaymentRedirects();
  useAutoRetry({ error: order.failure, refetch: checkout.requestPricesAgain });
  useEffect(() => checkout.followPayments(), [checkout]);
  useEffect(() => onOpen(checkout), [checkout, onOpen]);
  return null;
};
