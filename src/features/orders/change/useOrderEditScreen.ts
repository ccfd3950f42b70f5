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
import { createOrderEditedBrazeEvent } from '../../../telemetry/engagement/orderEvents';
import { EOrderStatus } from '../orderEnumerations';
import { useHandleOrderDetailsLoadError } from '../useHandleOrderDetailsLoadError';
import { useOrderDetails } from '../useOrderDetails';
import { getEditOptions } from './editOptions';
import { usePutOrderOnHold } from './usePutOrderOnHold';
import { useShowChangedOrder } from './useShowChangedOrder';

/** Each option has a text of its own, which stays while another is looked at. */
export const explanationField = (option: string) => `reasonExplanation${option}`;

/** Only the chosen option has to be explained. */
const getEditSchema = (reason: string, t: (key: MessageKey) => string) =>
  object({
    editReason: string().required(t('error.radioRequiredError')),
    ...(reason && {
      [explanationField(reason)]: string().trim().required(t('error.descriptionRequiredError')),
    }),
  });

export const useOrderEditScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.ORDER_EDIT>>();
  const { sendBrazeEvent } = useBraze();
  const [reason, setReason] = useState('');
  const [scrollPositionWhenOpenKeyboard, setScrollPositionWhenOpenKeyboard] = useState(0);

  const { orderDetails: order, isLoading, error } = useOrderDetails(params.orderId, null);
  useHandleOrderDetailsLoadError(error);
  const showChangedOrder = useShowChangedOrder(params.orderId);
  const { handlePutOrderOnHold, isLoading: isSending } = usePutOrderOnHold({
    onSuccess: () => {
      showChangedOrder(EOrderStatus.HOLD, 'editOrder.confirmationMessage');
      void logAppEvent(EventType.OrderEdited, reason, order);
      if (order) sendBrazeEvent(createOrderEditedBrazeEvent(order, reason));
    },
  });

  const formSchema = getEditSchema(reason, t);

  return {
    order,
    isLoading: isLoading || isSending,
    handleCancel: () => navigation.goBack(),
    handleOnSubmit: (values: Record<string, string | undefined>) => {
      if (!order) return;
      const explanation = values[explanationField(reason)] ?? '';
      void handlePutOrderOnHold(order.orderId, Number(reason), explanation);
    },
    handleOnChange: setReason,
    setScrollPositionWhenOpenKeyboard,
    scrollPositionWhenOpenKeyboard,
    formSchema,
    editOptions: getEditOptions(order?.orderModificationOptions, t),
    reason,
  };
};
