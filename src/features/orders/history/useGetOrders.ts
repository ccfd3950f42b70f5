import { useGetOrdersQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { getOrderInfoParams } from '../getOrderInfoParams';
import { useHistoryList } from './useHistoryList';

/** The newer service's list of orders. */
export const useGetOrders = ({ skip }: { skip: boolean }) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const query = useGetOrdersQuery(getOrderInfoParams({ customerId, languageCode, skip }, {}));
  return useHistoryList(query, skip, query.data?.getOrders);
};
