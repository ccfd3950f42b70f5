/*
 * Builds the props of the cancellation form from the order and selected reason in `useOrderChange`
 * and the request in `useCancelOrder`. Submitting sends the order's ID and the reason. On success,
 * the new status is shown first, then the cancellation is reported to analytics and Braze.
 */
import { object, string } from 'yup';

import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { createOrderCancelledBrazeEvent } from '../../../telemetry/engagement/orderEvents';
import { appTestIDs } from '../../../ui/testIDs';
import { ECancelOrderReason } from '../orderEnumerations';
import { useCancelOrder } from './useCancelOrder';
import { useOrderChange } from './useOrderChange';

/**
 * The form lists the options in this order. The labels are message keys, translated when the hook
 * runs.
 */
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
  const { sendBrazeEvent } = useBraze();
  // `showChangedOrder` is taken out so that spreading `change` into the result doesn't hand it to
  // the screen.
  const { showChangedOrder, ...change } = useOrderChange();
  const { order, reason } = change;
  const { handleCancelOrder, isLoading: isSending } = useCancelOrder({
    orderName: change.orderName,
    onSuccess(status, isStillOnScreen) {
      showChangedOrder(status, 'cancelOrder.confirmationMessage', isStillOnScreen);
      void logAppEvent(EventType.OrderCancelled, { reason, order });
      // The Braze event is built from the order, so it needs a loaded one. The analytics event is
      // sent either way.
      if (order) sendBrazeEvent(createOrderCancelledBrazeEvent(order, reason));
    },
  });

  return {
    ...change,
    isLoading: change.isLoading || isSending,
    handleOnSubmit: () => {
      // Nothing is sent before the order has loaded. The form holds the reason as a string, so
      // it's converted back to a number here.
      if (order) void handleCancelOrder(order.orderId, Number(reason));
    },
    formSchema: object({ radio: string().required(t('error.radioRequiredError')) }),
    cancelOptions: reasons.map(([value, label]) => ({
      value,
      label: t(label),
      testID: appTestIDs.OrderCancellationScreen.selectOption(value),
    })),
    isDescriptionVisible: reason === ECancelOrderReason.OTHER,
  };
};
