import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { object, string } from 'yup';

import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import type { RootStackParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { createOrderCancelledBrazeEvent } from '../../../telemetry/engagement/orderEvents';
import { appTestIDs } from '../../../ui/testIDs';
import { ECancelOrderReason, EOrderStatus } from '../orderEnumerations';
import { useHandleOrderDetailsLoadError } from '../useHandleOrderDetailsLoadError';
import { useOrderDetails } from '../useOrderDetails';
import { useCancelOrder } from './useCancelOrder';
import { useChangeFailure } from './useChangeFailure';
import { useShowChangedOrder } from './useShowChangedOrder';

const reasons: readonly [reason: ECancelOrderReason, label: MessageKey][] = [
  [ECancelOrderReason.ORDERED_BY_MISTAKE, 'cancelOrder.accidentalOrder'],
  [ECancelOrderReason.CHANGED_MY_MIND, 'cancelOrder.changedMyMind'],
  [ECancelOrderReason.WILL_ARRIVE_LATE, 'cancelOrder.WillArriveLate'],
  [ECancelOrderReason.WRONG_SIZE, 'cancelOrder.wrongSize'],
  [ECancelOrderReason.LOWER_PRICE_ELSEWHERE, 'cancelOrder.lowerPriceElsewhere'],
  [ECancelOrderReason.OTHER, 'cancelOrder.other'],
];

export const useOrderCancellationScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.ORDER_CANCELLATION>>();
  const { sendBrazeEvent } = useBraze();
  const [reason, setReason] = useState('');
  const [scrollPositionWhenOpenKeyboard, setScrollPositionWhenOpenKeyboard] = useState(0);

  const { orderDetails: order, isLoading, error } = useOrderDetails(params.orderId, null);
  useHandleOrderDetailsLoadError(error);
  const showChangedOrder = useShowChangedOrder(params.orderId);

  const handleSuccess = () => {
    // Warehouses stop an order that is being picked before they cancel it.
    const isPicked = order?.status === EOrderStatus.READY_TO_PICK;
    showChangedOrder(
      isPicked ? EOrderStatus.HOLD : EOrderStatus.CANCELLED,
      'cancelOrder.confirmationMessage',
    );
    void logAppEvent(EventType.OrderCancelled, reason, order);
    if (order) sendBrazeEvent(createOrderCancelledBrazeEvent(order, reason));
  };
  const { handleCancelOrder, isLoading: isSending } = useCancelOrder({
    onSuccess: handleSuccess,
    onFailure: useChangeFailure(),
  });

  return {
    order,
    isLoading: isLoading || isSending,
    handleCancel: () => navigation.goBack(),
    handleOnSubmit: () => {
      if (order) void handleCancelOrder(order.orderId, Number(reason));
    },
    handleOnChange: setReason,
    formSchema: object({ radio: string().required(t('error.radioRequiredError')) }),
    cancelOptions: reasons.map(([value, label]) => ({
      value,
      label: t(label),
      testID: appTestIDs.OrderCancellationScreen.selectOption(value),
    })),
    isDescriptionVisible: reason === ECancelOrderReason.OTHER,
    scrollPositionWhenOpenKeyboard,
    setScrollPositionWhenOpenKeyboard,
  };
};
