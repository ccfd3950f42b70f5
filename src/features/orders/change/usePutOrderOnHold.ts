import { usePutOrderOnHoldByIdMutation } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { refetchLists, refetchOrders } from './orderQueries';
import { useChangeFailure } from './useChangeFailure';

/** Orders are changed by customer care, who read what the customer has written. */
export const usePutOrderOnHold = ({ onSuccess }: { onSuccess: () => void }) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const tellFailure = useChangeFailure();
  const [putOrderOnHold, { loading, client }] = usePutOrderOnHoldByIdMutation(refetchLists);
  return {
    isLoading: loading,
    handlePutOrderOnHold: (orderId: string, reasonId: number, explanation: string) =>
      putOrderOnHold({
        variables: {
          customerId: customerId ?? 0,
          languageCode,
          orderId,
          reasonId,
          comment: explanation,
          translatedReasonText: explanation,
        },
      }).then(onSuccess, (error: unknown) => {
        client.refetchQueries(refetchOrders);
        tellFailure(error);
      }),
  };
};
