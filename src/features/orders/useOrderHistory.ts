import { useFeatureFlag } from '../../config/featureFlags';
import { useGetOrderHistoryQuery, useGetOrdersQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useCustomer } from '../../state/customer';

/** Reads the customer's orders afresh, from whichever of the two order services is in force. */
export const useOrderHistory = () => {
  const customerId = useCustomer().customerId ?? 0;
  const { languageCode } = useLanguage();
  const { isMobileOrdersReturnsV2Enabled, isOrderHistoryPageDegradedModeEnabled } =
    useFeatureFlag();
  const isOff = !customerId || isOrderHistoryPageDegradedModeEnabled;
  const variables = { customerId, languageCode };
  const fetchPolicy = 'cache-and-network';
  const earlier = useGetOrderHistoryQuery({
    variables,
    fetchPolicy,
    skip: isOff || isMobileOrdersReturnsV2Enabled,
  });
  const current = useGetOrdersQuery({
    variables,
    fetchPolicy,
    skip: isOff || !isMobileOrdersReturnsV2Enabled,
  });
  return {
    orders: {
      data: current.data?.getOrders?.collection ?? earlier.data?.getOrderHistory?.collection,
      isLoading: current.loading || earlier.loading,
    },
  };
};
