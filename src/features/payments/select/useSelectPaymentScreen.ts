/*
 * Gathers the rows, the loading state and the handlers for the screen on which the customer picks
 * a payment method. A choice is looked up in the checkout's current data, logged and stored there,
 * and then the screen goes back or on to the card form. Deleting a card goes through its own hook
 * and stores no choice.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { EPaymentMethod } from '../../../base/enums';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { useStripePlatformPay } from '../../../state/useStripePlatformPay';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useDelayedLoading } from '../../../ui/feedback/useDelayedLoading';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useCheckout } from '../../checkout/checkout';
import { useCheckoutTime } from '../../checkout/checkoutTime';
import { lastDigitsDisplay } from '../paymentDisplay';
import { listPaymentOptions, type WalletType } from './paymentOptions';
import { useDeleteSavedCardV2 } from './useDeleteSavedCardV2';
import { usePaymentToasts } from './usePaymentToasts';

export const useSelectPaymentScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { paymentMethods, savedCards, isCardSavingAvailable, order, ...checkout } = useCheckout();
  const { setPaymentTimeEnded } = useCheckoutTime();
  const { isApplePaySupported } = useStripePlatformPay();
  const { isMobileSecureCheckoutEnabled } = useFeatureFlag();
  const { addNotification } = useNotification();
  const { deleteSavedCard, isLoading: isDeleting } = useDeleteSavedCardV2();
  usePaymentToasts();
  // The list stays visible during a refetch, so "Loading" appears only if the refetch takes long.
  const isReadingLong = useDelayedLoading(
    checkout.loadingPaymentMethods || checkout.loadingSavedCards,
  );

  // The empty dependency list logs the view once per mount, not after each refetch.
  useEffect(() => {
    void logAppEvent(EventType.CheckoutSelectPaymentMethodViewed);
  }, []);

  // The event says '1' if the chosen row is itself a saved card, not if the customer merely has
  // some.
  const logChoice = (option: string, isSavedCard: '0' | '1' = '0') => {
    const country = order?.selectedShippingAddress.countryCode;
    void logAppEvent(EventType.CheckoutSelectPaymentMethodClicked, {
      option,
      savedPaymentAvailable: isSavedCard,
      shippingCountry: country,
    });
  };
  // Choosing a wallet or a saved card also leaves through here, so the payment time is ended on
  // those paths as well.
  const handleBack = () => {
    setPaymentTimeEnded();
    navigation.goBack();
  };

  /** Selects the payment method for the order. Returns false if the shop doesn't offer it any more. */
  const select = (name: string, option: string): boolean => {
    const method = paymentMethods.find((offered) => offered.name === name);
    // Returning before `logChoice` keeps a choice that can't be made out of the analytics and the
    // order.
    if (!method) return false;
    logChoice(option);
    checkout.setPaymentMethod(method);
    return true;
  };

  return {
    options: listPaymentOptions({
      ...{ paymentMethods, savedCards, isCardSavingAvailable, isApplePaySupported },
    }),
    loading: isReadingLong || isDeleting,
    isMobileSecureCheckoutEnabled,
    handleBack,
    handleAddCreditCard() {
      // This goes forward instead of back, because the card's details must still be entered.
      if (select(EPaymentMethod.CREDIT_CARD, 'add credit card')) {
        openCheckoutStep(ERoute.ADD_CREDIT_CARD);
      }
    },
    handleSelectWallet(type: WalletType) {
      // The method is found by its exact name, and just the logged option is in lower case:
      // 'applePay' is logged as 'applepay'.
      if (select(type, type.toLowerCase())) handleBack();
    },
    handleSelectSavedCard(id: string) {
      const card = savedCards?.find((saved) => saved.id === id);
      // The card may have left the list since the row was drawn; then nothing is logged or
      // selected.
      if (!card) return;
      logChoice(card.brand, '1');
      checkout.setHPCISavedCreditCardPayment(id);
      handleBack();
    },
    handleDeleteSavedCard(id: string) {
      const card = savedCards?.find((saved) => saved.id === id);
      // The number is read before the deletion starts, because the card has left the lists by the
      // time the message needs it.
      const cardNumber = lastDigitsDisplay(card?.obfuscatedCardNumber);
      // The callback runs only after a success; the hook shows the toast for a failure itself.
      void deleteSavedCard(id, () => {
        addNotification(NotificationsKey.SELECT_PAYMENT, {
          message: t('paymentMethod.creditCardDeleted', { cardNumber }),
          ctaTitle: t('toast.dismiss'),
        });
      });
    },
  };
};
