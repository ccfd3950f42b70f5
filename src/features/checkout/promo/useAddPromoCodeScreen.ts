import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCustomer } from '../../../state/customer';
import { type Initiator, captureInitiator } from '../../../state/initiator';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../../telemetry/engagement/brazeNames';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';
import { describeDraftFailure } from '../order/refusals';

/** Reports to analytics whether a code was applied. */
const useOutcomeReport = () => {
  const { sendBrazeEvent } = useBraze();
  return (isSuccess: boolean, message: string, code: string) => {
    const success = isSuccess ? SuccessState.SUCCESS : SuccessState.FAIL;
    void logAppEvent(EventType.CouponApplied, { success, message, couponCode: code });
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
  const { isLoggedIn } = useCustomer();
  const { setCouponTimeEnded } = useCheckoutTime();
  const { order, orderLoading, orderFailure, appliedManualCouponCode, ...checkout } = useCheckout();
  const reportOutcome = useOutcomeReport();
  const [localCouponCode, setLocalCouponCode] = useState(appliedManualCouponCode ?? '');
  const [isTyping, setIsTyping] = useState(false);
  const [loadingMessage, setLoadingMessage] = useState<MessageKey>('promoCode.applyingMessage');
  /**
   * The customer's last request on this screen. If it was a code, the screen closes once the code is applied.
   */
  const [wanted, setWanted] = useState<'code' | 'removal'>();
  const [initiator, setInitiator] = useState<Initiator>();
  /** The message for a failed request, until the customer edits the code or tries again. */
  const [lostAnswer, setLostAnswer] = useState<string>();
  if (wanted && !orderLoading && orderFailure !== undefined) {
    setWanted(undefined);
    const { message, text = t(message) } = describeDraftFailure(orderFailure);
    setLostAnswer(text);
  }

  const { coupon } = order ?? {};
  const manualCouponHasError =
    !orderLoading &&
    !lostAnswer &&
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
      if (wanted === 'code' && initiator?.isStillOnScreen()) leave();
    }
  });
  useEffect(
    () => follow(),
    [manualCouponHasError, localCouponHasSucceeded, localCouponCode, language],
  );

  const takeBack = useEffectEvent(() => {
    // Withdraw a code that the server is still checking, but don't dismiss the toast about an expired
    // session.
    if (wanted === 'code' && orderLoading && isLoggedIn) checkout.setCoupon();
  });
  useEffect(() => navigation.addListener('beforeRemove', () => takeBack()), [navigation]);

  const ask = (what: 'code' | 'removal', code?: string) => {
    setWanted(what);
    setInitiator(captureInitiator(navigation));
    setLostAnswer(undefined);
    checkout.setCoupon(code);
  };

  return {
    appliedManualCouponCode,
    localCouponCode,
    manualCouponHasError,
    localCouponHasSucceeded,
    lostAnswer,
    isLoading: orderLoading,
    loadingLabel: t(loadingMessage),
    handleBack() {
      if (!localCouponHasSucceeded) {
        checkout.resetDraftOrderId();
        checkout.getOrder();
      }
      leave();
    },
    handleSubmit({ promoCode }: { promoCode: string }) {
      // The keyboard's submit key works even under the loading overlay.
      if (orderLoading) return;
      setIsTyping(false);
      setLoadingMessage('promoCode.applyingMessage');
      ask('code', promoCode.toUpperCase());
    },
    handleRemove() {
      setLoadingMessage('activityIndicator.loading');
      setLocalCouponCode('');
      ask('removal');
    },
    handleChangePromoCode(text: string) {
      setLocalCouponCode(text.trim());
      setIsTyping(true);
      setLostAnswer(undefined);
    },
  };
};
