import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useConnection, useWhenConnected } from '../../base/useConnection';
import { useCustomer } from '../../state/customer';
import { useGetOrderHistory } from './history/useGetOrderHistory';
import { useGetOrders } from './history/useGetOrders';
import { useGetReturns } from './history/useGetReturns';
import { useReturnedOrders } from './history/useReturnedOrders';
import { EOrderHistoryTab } from './orderEnumerations';

/** The customer's orders and returns, from whichever of the two order services is in force. */
export const useOrderHistory = (tab = EOrderHistoryTab.ORDERS) => {
  const { customerId } = useCustomer();
  const {
    isMobileOrdersReturnsV2Enabled: isOrdersReturnsV2Enabled,
    isOrderHistoryPageDegradedModeEnabled,
  } = useFeatureFlag();
  const isOff = !customerId || isOrderHistoryPageDegradedModeEnabled;
  const isV2Off = isOff || !isOrdersReturnsV2Enabled;

  const history = useGetOrderHistory({ skip: isOff || isOrdersReturnsV2Enabled });
  const orders = useGetOrders({ skip: isV2Off || tab !== EOrderHistoryTab.ORDERS });
  const returns = useGetReturns({ skip: isV2Off || tab !== EOrderHistoryTab.RETURNS });
  const returnedOrders = useReturnedOrders(history, tab === EOrderHistoryTab.RETURNS);

  const lists = isOrdersReturnsV2Enabled
    ? { orders, returns }
    : { orders: history, returns: returnedOrders };
  const { hasFailed, isPageMissing, askAgain, fetchMore } =
    tab === EOrderHistoryTab.ORDERS ? lists.orders : lists.returns;
  useWhenConnected(useConnection(), () => {
    if (hasFailed) askAgain();
    else if (isPageMissing) void fetchMore();
  });
  return { ...lists, isOrdersReturnsV2Enabled };
};
