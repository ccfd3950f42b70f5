/*
 * Supplies the hold mutation to `useSendOrderChange`, which runs it, tracks loading and calls the
 * caller's `onSuccess`. The customer and language are read here, so callers pass only the order,
 * reason and explanation.
 */
import { usePutOrderOnHoldByIdMutation } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { useSendOrderChange, type OrderChange } from './useSendOrderChange';

/** Puts the order on hold. Customer care then makes the change that the customer has described. */
export const usePutOrderOnHold = (order: OrderChange) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const [putOrderOnHold] = usePutOrderOnHoldByIdMutation();
  const { run: handlePutOrderOnHold, isLoading } = useSendOrderChange({
    kind: 'hold',
    async send(orderId, reasonId, explanation) {
      const { data } = await putOrderOnHold({
        variables: {
          customerId: customerId ?? 0,
          languageCode,
          orderId,
          reasonId,
          comment: explanation,
          translatedReasonText: explanation,
        },
      });
      // A response without data gives undefined. `useSendOrderChange` counts a falsy answer as not
      // accepted.
      return data?.putOrderOnHoldById;
    },
    ...order,
  });
  return { handlePutOrderOnHold, isLoading };
};
