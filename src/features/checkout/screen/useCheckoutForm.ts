import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import type { View } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useAutoScroll } from '../../../ui/layout/AutoScrollProvider';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { styleVariables } from '../../../ui/styleVariables';
import { useCheckout } from '../checkout';
import { usePromoMessage } from '../usePromoMessage';

/** What is wanting stays in sight when a toast comes to lie under the header. */
const TOAST_ROOM = styleVariables.$unit * 11;

export const useCheckoutForm = () => {
  const { form, order, values, isUnpriced, savedCardId } = useCheckout();
  const { errors, submitCount } = useFormState({ control: form.control });
  const { multivariateMobileCheckoutScreenPromoMessage } = useFeatureFlag();
  const { headerAndStatusBarHeight } = useDimensions();
  const { scrollToTop, scrollToRef } = useAutoScroll();
  const paymentSectionRef = useRef<View>(null);
  const shippingMethodSectionRef = useRef<View>(null);

  // For a new address the shop chooses one, together with its price.
  const isDeliveryMissing =
    Boolean(errors.shippingMethodKeyName) && !values.shippingMethodKeyName && !isUnpriced;
  /** Brings the first section into sight that a press has found wanting. */
  const missing = errors.shippingAddress
    ? 'address'
    : isDeliveryMissing
      ? 'delivery'
      : errors.paymentMethod || errors.token
        ? 'payment'
        : undefined;
  const showMissing = useEffectEvent(() => {
    const offset = -(headerAndStatusBarHeight + TOAST_ROOM);
    if (missing === 'address') scrollToTop();
    if (missing === 'delivery') scrollToRef(shippingMethodSectionRef, offset);
    if (missing === 'payment') scrollToRef(paymentSectionRef, offset);
  });
  useEffect(() => showMissing(), [missing, submitCount, headerAndStatusBarHeight]);

  return {
    shouldDisplayCouponBox: order?.coupon?.shouldShowCouponBox === true,
    savedCardId,
    isSellerKnown: Boolean(order?.legalEntity),
    paymentSectionRef,
    shippingMethodSectionRef,
    promoMessage: usePromoMessage(multivariateMobileCheckoutScreenPromoMessage),
  };
};
