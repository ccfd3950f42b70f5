/*
 * Shows the promo code in a row of the checkout, opens the step for entering one, and confirms an
 * applied code with a toast. The toast follows the code in the checkout state, not the press, so
 * it appears once the code is there, whichever way it got there. The row passes no error, so an
 * empty promo code is never marked as missing.
 */
import { useEffect, useEffectEvent } from 'react';

import { Position, Variant } from '../../../base/toast';
import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { appTestIDs } from '../../../ui/testIDs';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { Typography } from '../../../ui/Typography';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';
import { CheckoutSectionItem } from './CheckoutSectionItem';

const useCheckoutPromoCodeSectionItemV2 = () => {
  const { t, language } = useTranslation();
  const { appliedManualCouponCode: couponCode } = useCheckout();
  const { setCouponTimeStarted } = useCheckoutTime();
  const { addNotification } = useNotification();

  // As an effect event, this reads the current `t` and `addNotification` without making them
  // dependencies. As dependencies, a new identity of either would repeat the toast.
  const notifySuccess = useEffectEvent((code: string) => {
    addNotification(NotificationsKey.CHECKOUT, {
      variant: Variant.CONFIRMATION,
      position: Position.TOP,
      ctaTitle: t('toast.dismiss'),
      message: t('promoCode.messageForSuccessBanner', { code }),
    });
  });
  // Runs on mount too, so a code that is already applied is confirmed when the row appears. A
  // render with the same code and language sends nothing, a change of language sends the toast
  // again in the new one, and removing the code sends none.
  useEffect(() => {
    if (couponCode) notifySuccess(couponCode);
  }, [couponCode, language]);

  return {
    couponCode,
    // Starts the coupon time at the press, before the step opens.
    handlePromoCode() {
      setCouponTimeStarted(clock.now());
      openCheckoutStep(ERoute.ADD_PROMO_CODE);
    },
  };
};

/**
 * The promo code that the customer has entered. Codes that the server applies by itself aren't shown here.
 */
export function CheckoutPromoCodeSectionItem() {
  const { t } = useTranslation();
  const { couponCode, handlePromoCode } = useCheckoutPromoCodeSectionItemV2();
  const ids = appTestIDs.Checkout;
  return (
    <CheckoutSectionItem
      label={t('CheckoutViewController.promoCode')}
      placeholder={t('CheckoutViewController.promoCodePlaceholder')}
      onPress={handlePromoCode}
      testID={ids.promoCodeOption}
      labelTestID={ids.promoCodeLabel}
      iconTestId={ids.promoCodeIcon}
    >
      {couponCode ? <Typography testID={ids.promoCodeText}>{couponCode}</Typography> : null}
    </CheckoutSectionItem>
  );
}
