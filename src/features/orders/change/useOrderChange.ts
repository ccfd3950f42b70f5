import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';

import type { RootStackParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { useHandleOrderDetailsLoadError } from '../useHandleOrderDetailsLoadError';
import { useOrderDetails } from '../useOrderDetails';
import { useShowChangedOrder } from './useShowChangedOrder';

type ChangeRoute = typeof ERoute.ORDER_CANCELLATION | typeof ERoute.ORDER_EDIT;

/** The order that a form changes, and the reason that is chosen in it. */
export const useOrderChange = () => {
  const navigation = useNavigation();
  const { orderId } = useRoute<RouteProp<RootStackParams, ChangeRoute>>().params;
  const [reason, setReason] = useState('');
  const [scrollPositionWhenOpenKeyboard, setScrollPositionWhenOpenKeyboard] = useState(0);
  const { orderDetails: order, isLoading, error } = useOrderDetails(orderId, null);
  useHandleOrderDetailsLoadError(error);
  return {
    order,
    isLoading,
    showChangedOrder: useShowChangedOrder(orderId),
    reason,
    handleOnChange: setReason,
    handleCancel: () => navigation.goBack(),
    scrollPositionWhenOpenKeyboard,
    setScrollPositionWhenOpenKeyboard,
  };
};
