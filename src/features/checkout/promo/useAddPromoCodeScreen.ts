import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../../telemetry/engagement/brazeNames';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../draftOrder';

/** Tells what became of a code. */
const useOutcomeReport = () => {
  const { sendBrazeEvent } = useBraze();
  return (isSuccess: boolean, message: string, code: string) => {
    const success = isSuccess ? SuccessState.SUCCESS : SuccessState.FAIL;
    void logAppEvent(EventType.CouponApplied, success, message, code);
    sendBrazeEvent({
      name: BrazeEventName.couponApplied,
      properties: {
        [Key.Success]: isSuccess,
        [Key.CouponMessage]: message,
        [Key.CouponCode]: code,
      },
    });
  };
};

export const useAddPromoCodeScreen = () => {
  const { t, language } = useTranslation();
  const navigation = useNavigation();
  const { setCouponTimeEnded } = useCheckoutTime();
  const { order, orderLoading, appliedManualCouponCode, ...checkout } = useCheckout();
  const reportOutcome = useOutcomeReport();
  const [localCouponCode, setLocalCouponCode] = useState(appliedManualCouponCode ?? '');
  const [isTyping, setIsTyping] = useState(false);
  const [loadingMessage, setLoadingMessage] = useState<MessageKey>('promoCode.applyingMessage');
  /** A code that was asked for here closes the screen once it is applied. */
  const isAsked = useRef(false);

  const { coupon } = order ?? {};
  const manualCouponHasError =
    !orderLoading &&
    !appliedManualCouponCode &&
    Boolean(coupon?.code) &&
    coupon?.code?.toUpperCase() === localCouponCode.toUpperCase();
  const localCouponHasSucceeded =
    !orderLoading &&
    !manualCouponHasError &&
    !isTyping &&
    localCouponCode !== '' &&
    coupon?.applied === true &&
    coupon.isAutoApply === false;

  const leave = () => {
    setCouponTimeEnded();
    navigation.goBack();
  };

  const follow = useEffectEvent(() => {
    if (manualCouponHasError) {
      const message = t('promoCode.messageForFailure', { code: localCouponCode });
      reportOutcome(false, message, localCouponCode);
    }
    if (localCouponHasSucceeded) {
      reportOutcome(true, t('promoCode.messageForSuccess'), localCouponCode);
      if (isAsked.current) leave();
      isAsked.current = false;
    }
  });
  useEffect(
    () => follow(),
    [manualCouponHasError, localCouponHasSucceeded, localCouponCode, language],
  );

  return {
    appliedManualCouponCode,
    localCouponCode,
    manualCouponHasError,
    localCouponHasSucceeded,
    isLoading: orderLoading,
    loadingLabel: t(loadingMessage),
    handleBack() {
      if (!localCouponHasSucceeded) {
        checkout.resetDraftOrderId();
        checkout.getOrder();
      }
      leave();
    },
    handleSubmit(promoCode: string) {
      setIsTyping(false);
      setLoadingMessage('promoCode.applyingMessage');
      isAsked.current = true;
      checkout.setCoupon(promoCode.toUpperCase());
    },
    handleRemove() {
      setLoadingMessage('activityIndicator.loading');
      setLocalCouponCode('');
      isAsked.current = false;
      checkout.setCoupon();
    },
    handleChangePromoCode(text: string) {
      setLocalCouponCode(text.trim());
      setIsTyping(true);
    },
  };
};
