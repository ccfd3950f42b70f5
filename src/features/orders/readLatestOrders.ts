import type { FeatureFlagValues } from '../../base/settings/featureFlagTable';
import { getClients } from '../../data/clients/getClients';
import {
  GetOrderHistoryDocument,
  GetOrdersDocument,
  type GetOrdersQueryVariables,
} from '../../data/commerce/generated';

/**
 * The first page of the customer's orders, as the server has it now. Rejects if the order history is switched
 * off. Only the older order service tells the items' SKUs.
 */
export async function readLatestOrders(
  variables: GetOrdersQueryVariables,
  { isMobileOrdersReturnsV2Enabled, isOrderHistoryPageDegradedModeEnabled }: FeatureFlagValues,
) {
  const client = getClients().appSyncClient;
  if (!client || isOrderHistoryPageDegradedModeEnabled)
    throw new Error('The order history can’t be read');
  const options = {
    variables,
    fetchPolicy: 'no-cache',
    context: { queryDeduplication: false },
  } as const;
  const { data } = isMobileOrdersReturnsV2Enabled
    ? await client.query({ query: GetOrdersDocument, ...options })
    : await client.query({ query: GetOrderHistoryDocument, ...options });
  const list = data && ('getOrders' in data ? data.getOrders : data.getOrderHistory);
  if (!list) throw new Error('The shop has answered without the order history');
  return list;
}
