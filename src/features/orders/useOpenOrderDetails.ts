import { useNavigation } from '@react-navigation/native';

import { ERoute } from '../../navigation/routes';
import { useNotification } from '../../ui/toasts/notifications';
import type { OpenEntry } from './tile/useOrderTileContainer';

/** Opens an order or a return from a list of the profile's stack; going back leads to the list. */
export const useOpenOrderDetails = (): OpenEntry => {
  const navigation = useNavigation();
  const { dismissResultNotifications } = useNotification();
  return (orderId, returnAuthorization) => {
    // One that could not be opened is tried again.
    dismissResultNotifications();
    navigation.navigate(ERoute.ORDER_DETAILS, {
      orderId,
      returnAuthorization,
      hasOrderConfirmationReferrer: false,
    });
  };
};
