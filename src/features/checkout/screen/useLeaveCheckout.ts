import { useIsFocused, useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { ENativeEvent } from '../../../base/nativeEventNames';
import { useNativeEvent } from '../../../base/useNativeEvent';
import { openBagFromCheckout } from '../../../navigation/openBagFromCheckout';
import { ERoute } from '../../../navigation/routes';
import { captureInitiator } from '../../../state/initiator';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { layoutShifts } from '../../../ui/layoutShifts';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../checkout';

/** Logs how long a checkout took that ended without an order. */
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

/** The ways out of the checkout: the customer's own, and the one to a bag that has to be looked at. */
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
    // The bag's button comes to lie where the customer has pressed to pay.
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
    // What comes of the order is read first, also when the session has ended meanwhile.
    if (isPlacingOrder) return;
    // A page that was opened from the checkout closes only by itself.
    if (isReading) return;
    // Nobody logs out in a checkout: who has, is elsewhere, and finds the bag on the way back.
    if (!opener.isSameCustomer() && !isFocused) return;
    // Nobody orders as a guest, or what another customer has chosen. The bag asks for the login.
    if (orderer.current && orderer.current !== customerId) leave(openBagFromCheckout);
    orderer.current = customerId;
  });
  useEffect(() => followCustomer(), [customerId, isPlacingOrder, isFocused, isReading]);

  return { handleBack: () => leave(navigation.goBack) };
};
