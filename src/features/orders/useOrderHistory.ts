import { useFeatureFlag } from '../../base/settings/featureFlags';
import { GetOrderHistoryDocument, GetOrdersDocument } from '../../data/commerce/generated';
import {
  useGetOrderHistoryQuery,
  useGetOrdersQuery,
  useGetReturnsQuery,
} from '../../data/commerce/operations';
import { commerceEndpoint } from '../../data/operationFactory';
import { prefetchQuery } from '../../data/prefetchQuery';
import { useScreenPrefetch } from '../../data/useScreenPrefetch';
import { useCustomer } from '../../state/customer';
import { useHistoryList } from './history/useHistoryList';
import { useReturnedOrders } from './history/useReturnedOrders';
import { EOrderHistoryTab } from './orderEnumerations';
import { useOrderInfoParams } from './useOrderInfoParams';

/** The older service's list, which contains all orders, including the returned ones. */
const useGetOrderHistory = ({ skip }: { skip: boolean }) => {
  const query = useGetOrderHistoryQuery(useOrderInfoParams({}, skip));
  return useHistoryList(query, skip, query.data?.getOrderHistory);
};

/** The newer service's list of orders. */
const useGetOrders = ({ skip }: { skip: boolean }) => {
  const query = useGetOrdersQuery(useOrderInfoParams({}, skip));
  return useHistoryList(query, skip, query.data?.getOrders);
};

/** The newer service's list of returns. */
const useGetReturns = ({ skip }: { skip: boolean }) => {
  const query = useGetReturnsQuery(useOrderInfoParams({}, skip));
  return useHistoryList(query, skip, query.data?.getReturns);
};

const useOrderService = () => {
  const { customerId } = useCustomer();
  const { isMobileOrdersReturnsV2Enabled, isOrderHistoryPageDegradedModeEnabled } =
    useFeatureFlag();
  return {
    isOff: !customerId || isOrderHistoryPageDegradedModeEnabled,
    isOrdersReturnsV2Enabled: isMobileOrdersReturnsV2Enabled,
  };
};

/** Prefetches the latest orders while their screen is being rendered. */
export const usePrefetchOrders = () => {
  const { isOff, isOrdersReturnsV2Enabled } = useOrderService();
  const { variables, fetchPolicy } = useOrderInfoParams({}, isOff);
  useScreenPrefetch(() => {
    if (isOff) return;
    if (isOrdersReturnsV2Enabled) {
      prefetchQuery(commerceEndpoint, GetOrdersDocument, variables, fetchPolicy);
    } else {
      prefetchQuery(commerceEndpoint, GetOrderHistoryDocument, variables, fetchPolicy);
    }
  });
};

/** The customer's orders and returns. A feature flag selects the older or the newer order service. */
export const useOrderHistory = (tab = EOrderHistoryTab.ORDERS) => {
  const { isOff, isOrdersReturnsV2Enabled } = useOrderService();
  const isV2Off = isOff || !isOrdersReturnsV2Enabled;

  const history = useGetOrderHistory({ skip: isOff || isOrdersReturnsV2Enabled });
  const orders = useGetOrders({ skip: isV2Off || tab !== EOrderHistoryTab.ORDERS });
  const returns = useGetReturns({ skip: isV2Off || tab !== EOrderHistoryTab.RETURNS });
  const returnedOrders = useReturnedOrders(history, tab === EOrderHistoryTab.RETURNS);

  const lists = isOrdersReturnsV2Enabled
    ? { orders, returns }
    : { orders: history, returns: returnedOrders };
  return { ...lists, isOrdersReturnsV2Enabled };
};
