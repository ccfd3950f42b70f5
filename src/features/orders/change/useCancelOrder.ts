import { useCancelOrderByIdMutation } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import type { EOrderStatus } from '../orderEnumerations';
import { useSendOrderChange } from './useSendOrderChange';

type Outcome = {
  onSuccess: (status: EOrderStatus) => void;
  onFailure: (error: unknown) => void;
};

export const useCancelOrder = ({ onSuccess, onFailure }: Outcome) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const [cancelOrder] = useCancelOrderByIdMutation();
  const { sendOrderChange, isLoading } = useSendOrderChange();

  const send = async (orderId: string, reasonId: number) => {
    const variables = { customerId: customerId ?? 0, languageCode, orderId, reasonId };
    const { data } = await cancelOrder({ variables });
    return data?.cancelOrderById;
  };
  return {
    isLoading,
    handleCancelOrder: (orderId: string, reasonId: number) =>
      sendOrderChange({ kind: 'cancel', orderId, send: () => send(orderId, reasonId) }).then(
        (status) => status && onSuccess(status),
        onFailure,
      ),
  };
};
