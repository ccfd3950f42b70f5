/*
 * Builds the props of the edit form, whose submission puts the order on hold with a reason and an
 * explanation. `useOrderChange` holds the order and the selected reason, while the form itself
 * holds the texts. On success, the new status is shown first, then the edit is reported to
 * analytics and Braze.
 */
import { object, string } from 'yup';

import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { createOrderEditedBrazeEvent } from '../../../telemetry/engagement/orderEvents';
import { getEditOptions } from './editOptions';
import { usePutOrderOnHold } from './usePutOrderOnHold';
import { useOrderChange } from './useOrderChange';

/** Each option has its own text field, which keeps its text while another option is selected. */
export const explanationField = (option: string) => `reasonExplanation${option}`;

/** Only the selected option needs an explanation. */
const getEditSchema = (reason: string, t: (key: MessageKey) => string) =>
  object({
    editReason: string().required(t('error.radioRequiredError')),
    ...(reason && {
      [explanationField(reason)]: string().trim().required(t('error.descriptionRequiredError')),
    }),
  });

export const useOrderEditScreen = () => {
  const { t } = useTranslation();
  const { sendBrazeEvent } = useBraze();
  const { showChangedOrder, ...change } = useOrderChange();
  const { order, reason } = change;
  const { handlePutOrderOnHold, isLoading: isSending } = usePutOrderOnHold({
    orderName: change.orderName,
    onSuccess(status, isStillOnScreen) {
      showChangedOrder(status, 'editOrder.confirmationMessage', isStillOnScreen);
      void logAppEvent(EventType.OrderEdited, { reason, order });
      if (order) sendBrazeEvent(createOrderEditedBrazeEvent(order, reason));
    },
  });

  // Built again on each render, because the required field changes with the selection. With reason
  // "3", `editReason` and `reasonExplanation3` are required, and text under other options isn't
  // checked.
  const formSchema = getEditSchema(reason, t);

  return {
    ...change,
    isLoading: change.isLoading || isSending,
    handleOnSubmit: (values: Record<string, string | undefined>) => {
      if (!order) return;
      // Only the selected option's text is sent. It must be read through `explanationField`, the
      // same function that names the field in the schema, or the text would not be found.
      const explanation = values[explanationField(reason)] ?? '';
      void handlePutOrderOnHold(order.orderId, Number(reason), explanation);
    },
    formSchema,
    editOptions: getEditOptions(order?.orderModificationOptions, t),
  };
};
