import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { clock } from '../../../platform/clock';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';
import { useAppState } from './useAppState';
import { useCancelledCheckout } from './useLeaveCheckout';

/** Tells the checkout's timers when the app goes to the background, and when the customer comes back. */
const useTimesElsewhere = (appState: string) => {
  const { setBackgroundTimeStarted, setBackgroundTimeEnded, endSideScreen } = useCheckoutTime();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) endSideScreen();
  }, [isFocused, endSideScreen]);
  useEffect(() => {
    if (appState === 'background') setBackgroundTimeStarted(clock.now());
    else setBackgroundTimeEnded();
  }, [appState, setBackgroundTimeStarted, setBackgroundTimeEnded]);
};

/**
 * Requests prices and addresses again when the app returns from the background, because they may have
 * changed.
 */
export const useCheckoutInBackground = (isLoading: boolean) => {
  const { getOrder, refetchAddresses, resetDraftOrderId } = useCheckout();
  const logCancelled = useCancelledCheckout();
  const appState = useAppState();
  const previousState = useRef(appState);
  useTimesElsewhere(appState);

  const follow = useEffectEvent(() => {
    const previous = previousState.current;
    previousState.current = appState;
    if (isLoading) return;
    if (appState === 'background') {
      if (previous !== 'background') resetDraftOrderId();
      logCancelled('closed_app');
    }
    if (appState === 'active' && previous !== 'active') {
      getOrder();
      refetchAddresses();
    }
  });
  useEffect(() => follow(), [appState, isLoading]);
};
