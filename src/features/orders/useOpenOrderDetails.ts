import { useNavigation } from '@react-navigation/native';

import { ERoute } from '../../navigation/routes';
import { useNotification } from '../../ui/toasts/notifications';
import type { OpenEntry } from './tile/useOrderTileContainer';

/** Opens an order or a return from a list in the profile tab. Going back returns to the list. */
export const useOpenOrderDetails = (): OpenEntry => {
  const navigation = useNavigation();
  const { dismissResultNotifications } = useNotification();
  return (orderId, returnAuthorization) => {
    // Removes the message about an order that couldn't be opened before.
    dismissResultNotifications();
    navigation.navigate(ERoute.ORDER_DETAILS, {
      orderId,
      returnAuthorization,
      hasOrderConfirmationReferrer: false,
    });
  };
};
