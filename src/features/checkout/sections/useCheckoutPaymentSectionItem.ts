import { useEffect, useEffectEvent } from 'react';
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { cardPayments } from '../../../platform/cardPayments';
import { clock } from '../../../platform/clock';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { ESvg } from '../../../ui/icons/svgNames';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { lastDigitsDisplay, mapCardTypeToIcon } from '../../payments/paymentDisplay';
import { paymentMethodInfo } from '../../payments/paymentMethodInfo';
import type { PaymentMethod } from '../../payments/paymentMethods';
import { findHostedToken } from '../../payments/savedCards';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';
import { mapPaymentMethodToAnalytics } from '../orderForAnalytics';
import { useAskForAddress } from './useAskForAddress';

/**
 * Sets up the payment provider's SDK again for each payment method, because the methods may use different
 * accounts.
 */
const useCardPaymentProvider = (method: PaymentMethod | null | undefined): void => {
  useEffect(() => {
    const { name, publishableKey, accountId } = method?.tokenizer ?? {};
    if (!method || name !== 'stripe' || !publishableKey || !accountId) return;
    cardPayments
      .initialise({ publishableKey, accountId, ...paymentMethodInfo[method.name]?.providerSetup })
      // If the setup fails, the SDK reports the error again when the customer pays.
      .catch(() => {});
  }, [method]);
};

export const useCheckoutPaymentSectionItem = () => {
  const { t, language } = useTranslation();
  const { form, values, savedCards, order, selectedPaymentMethod } = useCheckout();
  useCardPaymentProvider(selectedPaymentMethod);
  const { errors } = useFormState({ control: form.control, name: ['paymentMethod', 'token'] });
  const { setPaymentTimeStarted } = useCheckoutTime();
  const { addNotification } = useNotification();
  const askForAddress = useAskForAddress();
  const { paymentMethod, creditCardType, creditCardLastDigits, savedCardId } = values;

  const savedCard = savedCards?.find(({ id }) => id === savedCardId);
  const expiringCard = savedCard?.isExpiring ? savedCard : undefined;
  const expiringNumber = findHostedToken(expiringCard);

  const notifyExpiry = useEffectEvent(() => {
    if (!expiringNumber) return;
    addNotification(NotificationsKey.CHECKOUT, {
      message: t('checkout.expiringCardNotification', {
        cardNumber: lastDigitsDisplay(expiringNumber),
      }),
    });
  });
  useEffect(() => notifyExpiry(), [expiringNumber, language]);

  return {
    hasError: Boolean(errors.paymentMethod ?? errors.token),
    paymentMethod,
    creditCardType,
    creditCardIcon: mapCardTypeToIcon[creditCardType ?? ''] ?? ESvg.CARD,
    creditCardLastDigits,
    expiringDate:
      expiringCard && `${expiringCard.expiration.month}/${expiringCard.expiration.year}`,
    handlePress() {
      if (!values.shippingAddress?.id) return askForAddress();
      setPaymentTimeStarted(clock.now());
      void logAppEvent(EventType.CheckoutPaymentClicked, {
        paymentMethod: mapPaymentMethodToAnalytics(paymentMethod, creditCardType),
        savedPaymentAvailable: savedCards?.length ? '1' : '0',
        shippingCountry: order?.selectedShippingAddress.countryCode,
      });
      openCheckoutStep(ERoute.SELECT_PAYMENT_METHOD);
    },
  };
};
