import { useIsFocused, useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ENativeEvent } from '../../../base/nativeEventNames';
import { useNativeEvent } from '../../../base/useNativeEvent';
import { openBagFromCheckout } from '../../../navigation/openBagFromCheckout';
import { ERoute } from '../../../navigation/routes';
import { useCustomer } from '../../../state/customer';
import { captureInitiator } from '../../../state/initiator';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { layoutShifts } from '../../../ui/layoutShifts';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';

/** Logs the time that the customer has spent in a checkout without ordering. */
export const useCancelledCheckout = () => {
  const { getCheckoutTimesSpent, totalAttempts, resetCheckoutTimes } = useCheckoutTime();
  return (way: 'closed_app' | 'left_checkout') => {
    void logAppEvent(EventType.CheckoutTimespentCancelled, {
      ...getCheckoutTimesSpent(),
      way,
      totalAttempts,
    });
    resetCheckoutTimes();
  };
};

/** Closes the checkout: for the back button, after a logout, or if the customer has to check the bag. */
export const useLeaveCheckout = () => {
  const navigation = useNavigation();
  const { resetBackgroundTimes } = useCheckoutTime();
  const logCancelled = useCancelledCheckout();

  const leave = (go: () => void) => {
    go();
    logCancelled('left_checkout');
    resetBackgroundTimes();
  };
  useNativeEvent(ENativeEvent.GO_TO_CART, () => {
    leave(openBagFromCheckout);
    // The bag has a button where the pay button was: a quick second tap must not press it.
    layoutShifts.reportMove();
  });

  const { customerId } = useCustomer();
  const { isPlacingOrder } = useCheckout();
  const isFocused = useIsFocused();
  const isReading = useNavigationState(
    ({ routes, index }) => routes[index]?.name === ERoute.WEB_VIEW,
  );
  const orderer = useRef(customerId);
  const [opener] = useState(() => captureInitiator());
  const followCustomer = useEffectEvent(() => {
    // The customer has to see the outcome of the order first, even if the session has ended meanwhile.
    if (isPlacingOrder) return;
    // The customer is reading a web page that was opened from the checkout: wait until it is closed.
    if (isReading) return;
    // If the customer has logged out on another screen, open the bag only when the checkout is in front
    // again.
    if (!opener.isSameCustomer() && !isFocused) return;
    // Only the customer who has started this order may continue it.
    if (orderer.current && orderer.current !== customerId) leave(openBagFromCheckout);
    orderer.current = customerId;
  });
  useEffect(() => followCustomer(), [customerId, isPlacingOrder, isFocused, isReading]);

  return { handleBack: () => leave(navigation.goBack) };
};
