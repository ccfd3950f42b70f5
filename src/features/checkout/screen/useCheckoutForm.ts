import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import type { View } from 'react-native';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useAutoScroll } from '../../../ui/layout/AutoScrollProvider';
import { useDimensions } from '../../../ui/layout/useDimensions';
import { styleVariables } from '../../../ui/styleVariables';
import { useCheckout } from '../checkout';
import { usePromoMessage } from '../usePromoMessage';

/** Space for a toast below the header: it must not cover the section with the error. */
const TOAST_ROOM = styleVariables.$unit * 11;

export const useCheckoutForm = () => {
  const { form, order, values, isUnpriced, savedCardId } = useCheckout();
  const { errors, submitCount } = useFormState({ control: form.control });
  const { multivariateMobileCheckoutScreenPromoMessage } = useFeatureFlag();
  const { headerAndStatusBarHeight } = useDimensions();
  const { scrollToTop, scrollToRef } = useAutoScroll();
  const paymentSectionRef = useRef<View>(null);
  const shippingMethodSectionRef = useRef<View>(null);

  // The server selects a delivery when it sends the prices. Before that, a missing delivery is no error.
  const isDeliveryMissing =
    Boolean(errors.shippingMethodKeyName) && !values.shippingMethodKeyName && !isUnpriced;
  /** The first section with an error. After a press on the pay button, the screen scrolls to it. */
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
