/*
 * Ties the bag's refetch to four signals: the screen's focus, the app's return from the
 * background, a change of sales, and a regained connection. All of them do nothing while the
 * screen isn't focused, since gaining focus fetches anyway.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import { useConnection } from '../../base/useConnection';
import { useCustomer } from '../../state/customer';
import { useOnSaleChange } from '../../state/salesInfo';
import { useCart } from './cart';

/** Fetches the bag when its screen opens, and again whenever the open screen may be out of date. */
export const useAutoRefetchCart = () => {
  const { refetch } = useCart();
  const { customerPrivateSaleTags } = useCustomer();
  // Joined into a string, so that the effect runs again when the tags differ, not whenever the
  // array is a new one.
  const invitations = customerPrivateSaleTags.join();
  const isFocused = useIsFocused();
  const isConnected = useConnection();
  const wasOffline = useRef(false);

  useEffect(() => {
    if (!isFocused) return undefined;
    void refetch();
    let before = AppState.currentState;
    const subscription = AppState.addEventListener('change', (now) => {
      if (before === 'background' && now === 'active') void refetch();
      before = now;
    });
    return () => subscription.remove();
  }, [isFocused, refetch, invitations]);

  useOnSaleChange(() => {
    if (isFocused) void refetch();
  });

  const followConnection = useEffectEvent(() => {
    if (isConnected && wasOffline.current) void refetch();
    // Compared with `false`, so that a connection state that isn't known yet doesn't count as
    // offline.
    wasOffline.current = isConnected === false;
  });
  useEffect(() => {
    if (isFocused) followConnection();
  }, [isFocused, isConnected]);
};
