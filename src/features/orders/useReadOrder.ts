import { useFeatureFlag } from '../../base/settings/featureFlags';
import { getClients } from '../../data/clients/getClients';
import { GetOrderDetailsDocument, GetOrderDocument } from '../../data/commerce/generated';
import { useLanguage } from '../../i18n/useLanguage';
import { useCustomer } from '../../state/customer';

/** Reads one order on demand, to find out whether a change has been made. */
export const useReadOrder = () => {
  const customerId = useCustomer().customerId ?? 0;
  const { languageCode } = useLanguage();
  const { isMobileOrdersReturnsV2Enabled } = useFeatureFlag();

  const ask = async (id: number | string, fetchPolicy: 'network-only' | 'cache-only') => {
    const client = getClients().appSyncClient;
    // Without `queryDeduplication: false`, Apollo could join a request that was sent before the change.
    const options = { fetchPolicy, context: { queryDeduplication: false } };
    if (isMobileOrdersReturnsV2Enabled) {
      const variables = { customerId, languageCode, orderId: String(id) };
      const answer = await client?.query({ query: GetOrderDocument, variables, ...options });
      return answer?.data?.getOrder ?? undefined;
    }
    const variables = { customerId, languageCode, orderId: Number(id) };
    const answer = await client?.query({ query: GetOrderDetailsDocument, variables, ...options });
    return answer?.data?.getOrderDetails ?? undefined;
  };

  return {
    /** The order as the shop has it now. */
    async readOrder(id: number | string) {
      const order = await ask(id, 'network-only');
      if (!order) throw new Error('The shop has answered without the order');
      return order;
    },
    /** The order from Apollo's cache, if it is there. */
    recallOrder: (id: number | string) => ask(id, 'cache-only'),
  };
};
