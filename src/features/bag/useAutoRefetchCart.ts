import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import { useConnection } from '../../base/useConnection';
import { useCustomer } from '../../state/customer';
import { useOnSaleChange } from '../../state/salesInfo';
import { useCart } from './cart';

/**
 * Fetches the bag again when its screen opens. While the screen is open, the bag is also fetched when the app
 * comes to the front, when the connection returns, and when a sale may have changed the prices.
 */
export const useAutoRefetchCart = () => {
  const { refetch } = useCart();
  const { customerPrivateSaleTags } = useCustomer();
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
    wasOffline.current = isConnected === false;
  });
  useEffect(() => {
    if (isFocused) followConnection();
  }, [isFocused, isConnected]);
};
