import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { getLoadFailureKey } from '../../../data/errors/networkError';
import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { type Initiator, captureInitiator } from '../../../state/initiator';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../../telemetry/engagement/brazeNames';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../checkout';

/** Reports what became of a code. */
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
  /** What was asked for here. A code closes the screen once it is applied. */
  const [wanted, setWanted] = useState<'code' | 'removal'>();
  const [initiator, setAsker] = useState<Initiator>();
  /** Why nobody knows what became of it. It stays until the next try, whatever is repeated meanwhile. */
  const [lostAnswer, setLostAnswer] = useState<MessageKey>();
  if (wanted && !orderLoading && orderFailure !== undefined) {
    setWanted(undefined);
    setLostAnswer(getLoadFailureKey(orderFailure));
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
    // Whoever leaves before the answer has changed their mind, by whichever way back. Who was logged out has
    // chosen nothing, and still has to read so.
    if (wanted === 'code' && orderLoading && isLoggedIn) checkout.setCoupon();
  });
  useEffect(() => navigation.addListener('beforeRemove', () => takeBack()), [navigation]);

  const ask = (what: 'code' | 'removal', code?: string) => {
    setWanted(what);
    setAsker(captureInitiator(navigation));
    setLostAnswer(undefined);
    checkout.setCoupon(code);
  };

  return {
    appliedManualCouponCode,
    localCouponCode,
    manualCouponHasError,
    localCouponHasSucceeded,
    lostAnswer: lostAnswer && t(lostAnswer),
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
      // The keyboard's own key works under the loading overlay, too.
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
