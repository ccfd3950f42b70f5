import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { captureInitiator, onCustomerChange } from '../../state/initiator';

/**
 * Closes a screen with a customer's data, if another customer has logged in above it. If the session has expired, the
 * same customer can continue after the login. `close` is for screens that need more than `goBack`.
 */
export const useCloseForNextCustomer = (close?: () => void): void => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [opener] = useState(() => captureInitiator());
  // On phones, the screen would be visible while the login slides away.
  useEffect(
    () => onCustomerChange(() => navigation.setOptions({ cardStyle: { opacity: 0 } })),
    [navigation],
  );
  const leave = useEffectEvent(close ?? navigation.goBack);
  useEffect(() => {
    if (isFocused && !opener.isSameCustomer()) leave();
  }, [isFocused, opener]);
};
