import { useEffect, useEffectEvent } from 'react';
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { ESvg } from '../../../ui/icons/svgNames';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { lastDigitsDisplay, mapCardTypeToIcon } from '../../payments/paymentDisplay';
import { findHostedToken } from '../../payments/savedCards';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../draftOrder';
import { mapPaymentMethodToAnalytics } from '../orderForAnalytics';
import { useCardPaymentProvider } from './useCardPaymentProvider';

export const useCheckoutPaymentSectionItem = () => {
  const { t, language } = useTranslation();
  const { form, values, savedCards, order, selectedPaymentMethod } = useCheckout();
  useCardPaymentProvider(selectedPaymentMethod);
  const { errors } = useFormState({ control: form.control, name: ['paymentMethod', 'token'] });
  const { setPaymentTimeStarted } = useCheckoutTime();
  const { addNotification } = useNotification();
  const { paymentMethod, creditCardType, creditCardLastDigits, savedCardId } = values;

  const savedCard = savedCards?.find(({ id }) => id === savedCardId);
  const expiringCard = savedCard?.isExpiring ? savedCard : undefined;
  const expiringNumber = findHostedToken(expiringCard);

  const tellExpiry = useEffectEvent(() => {
    if (!expiringNumber) return;
    addNotification(NotificationsKey.CHECKOUT, {
      message: t('checkout.expiringCardNotification', {
        cardNumber: lastDigitsDisplay(expiringNumber),
      }),
    });
  });
  useEffect(() => tellExpiry(), [expiringNumber, language]);

  return {
    active: Boolean(values.shippingAddress?.id),
    hasError: Boolean(errors.paymentMethod ?? errors.token),
    paymentMethod,
    creditCardType,
    creditCardIcon: mapCardTypeToIcon[creditCardType ?? ''] ?? ESvg.CARD,
    creditCardLastDigits,
    expiringDate:
      expiringCard && `${expiringCard.expiration.month}/${expiringCard.expiration.year}`,
    handlePress() {
      setPaymentTimeStarted(clock.now());
      void logAppEvent(
        EventType.CheckoutPaymentClicked,
        mapPaymentMethodToAnalytics(paymentMethod, creditCardType),
        savedCards?.length ? '1' : '0',
        order?.selectedShippingAddress.countryCode,
      );
      openCheckoutStep(ERoute.SELECT_PAYMENT_METHOD);
    },
  };
};
