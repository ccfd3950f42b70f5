import { useCancelOrderByIdMutation } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { useSendOrderChange, type OrderChange } from './useSendOrderChange';

export const useCancelOrder = (order: OrderChange) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const [cancelOrder] = useCancelOrderByIdMutation();
  const { run: handleCancelOrder, isLoading } = useSendOrderChange({
    kind: 'cancel',
    async send(orderId, reasonId) {
      const variables = { customerId: customerId ?? 0, languageCode, orderId, reasonId };
      return (await cancelOrder({ variables })).data?.cancelOrderById;
    },
    ...order,
  });
  return { handleCancelOrder, isLoading };
};
