import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { captureInitiator } from '../../state/initiator';

/**
 * Closes a screen whose parameters contain a customer's data, if another customer has logged in above it. If
 * the session has expired, the same customer can continue after the login.
 */
export const useCloseForNextCustomer = (): void => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [opener] = useState(() => captureInitiator());
  useEffect(() => {
    if (isFocused && !opener.isSameCustomer()) navigation.goBack();
  }, [isFocused, opener, navigation]);
};
