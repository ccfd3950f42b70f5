import { useEffect, useEffectEvent, useRef } from 'react';

import { clock } from '../../../platform/clock';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../draftOrder';
import { useAppState } from './useAppState';
import { useCancelledCheckout } from './useLeaveCheckout';

/**
 * Prices, stock and address book may be others when the customer returns to the app: they are asked for
 * anew.
 */
export const useCheckoutInBackground = (isLoading: boolean) => {
  const { getOrder, readAddresses, resetDraftOrderId } = useCheckout();
  const { setBackgroundTimeStarted, setBackgroundTimeEnded } = useCheckoutTime();
  const tellCancelled = useCancelledCheckout();
  const appState = useAppState();
  const previousState = useRef(appState);

  const follow = useEffectEvent(() => {
    const previous = previousState.current;
    previousState.current = appState;
    if (isLoading) return;
    if (appState === 'background') {
      if (previous !== 'background') {
        resetDraftOrderId();
        setBackgroundTimeStarted(clock.now());
      }
      tellCancelled('closed_app');
    }
    if (appState === 'active' && previous !== 'active') {
      getOrder();
      readAddresses();
      setBackgroundTimeEnded();
    }
  });
  useEffect(() => follow(), [appState, isLoading]);
};
