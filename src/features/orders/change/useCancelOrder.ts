import { useCancelOrderByIdMutation } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { refetchLists, refetchOrders } from './orderQueries';

type Outcome = { onSuccess: () => void; onFailure: (error: unknown) => void };

export const useCancelOrder = ({ onSuccess, onFailure }: Outcome) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const [cancelOrder, { loading, client }] = useCancelOrderByIdMutation(refetchLists);
  return {
    isLoading: loading,
    handleCancelOrder: (orderId: string, reasonId: number) =>
      cancelOrder({
        variables: { customerId: customerId ?? 0, languageCode, orderId, reasonId },
      }).then(onSuccess, (error: unknown) => {
        client.refetchQueries(refetchOrders);
        onFailure(error);
      }),
  };
};
