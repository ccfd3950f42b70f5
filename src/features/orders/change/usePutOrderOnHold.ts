import { usePutOrderOnHoldByIdMutation } from '../../../data/commerce/operations';
import { getLoadFailureKey } from '../../../data/errors/lostConnection';
import { useLanguage } from '../../../i18n/useLanguage';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCustomer } from '../../../state/customer';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useFailureToast } from '../../../ui/toasts/useFailureToast';
import { useSendOrderChange } from './useSendOrderChange';

/** Orders are changed by customer care, who read what the customer has written. */
export const usePutOrderOnHold = ({ onSuccess }: { onSuccess: () => void }) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const { t } = useTranslation();
  const failure = useFailureToast(NotificationsKey.GLOBAL);
  const [putOrderOnHold] = usePutOrderOnHoldByIdMutation();
  const { sendOrderChange, isLoading } = useSendOrderChange();

  const send = async (orderId: string, reasonId: number, explanation: string) => {
    const variables = {
      customerId: customerId ?? 0,
      languageCode,
      orderId,
      reasonId,
      comment: explanation,
      translatedReasonText: explanation,
    };
    const { data } = await putOrderOnHold({ variables });
    return data?.putOrderOnHoldById;
  };
  return {
    isLoading,
    handlePutOrderOnHold(orderId: string, reasonId: number, explanation: string) {
      return sendOrderChange({
        kind: 'hold',
        orderId,
        text: explanation,
        send: () => send(orderId, reasonId, explanation),
      }).then(
        (status) => status && onSuccess(),
        (error: unknown) => void failure.show(t(getLoadFailureKey(error))),
      );
    },
  };
};
