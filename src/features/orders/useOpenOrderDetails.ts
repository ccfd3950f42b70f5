import { useNavigation } from '@react-navigation/native';

import { ERoute } from '../../navigation/routes';
import type { OpenEntry } from './tile/useOrderTileContainer';

/** Opens an order or a return from a list of the profile's stack; going back leads to the list. */
export const useOpenOrderDetails = (): OpenEntry => {
  const navigation = useNavigation();
  return (orderId, returnAuthorization) =>
    navigation.navigate(ERoute.ORDER_DETAILS, {
      orderId,
      returnAuthorization,
      hasOrderConfirmationReferrer: false,
    });
};
