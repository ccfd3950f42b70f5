import { usePutOrderOnHoldByIdMutation } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { useChangeFailure } from './useChangeFailure';
import { useSendOrderChange } from './useSendOrderChange';

/** Orders are changed by customer care, who read what the customer has written. */
export const usePutOrderOnHold = ({ onSuccess }: { onSuccess: () => void }) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const tellFailure = useChangeFailure();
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
    handlePutOrderOnHold: (orderId: string, reasonId: number, explanation: string) =>
      sendOrderChange({
        kind: 'hold',
        orderId,
        send: () => send(orderId, reasonId, explanation),
      }).then((status) => status && onSuccess(), tellFailure),
  };
};
