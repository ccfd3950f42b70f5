import { useGetOrderHistoryQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { getOrderInfoParams } from '../getOrderInfoParams';
import { useHistoryList } from './useHistoryList';

/** The older service's list, in which returned orders stand among the others. */
export const useGetOrderHistory = ({ skip }: { skip: boolean }) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const query = useGetOrderHistoryQuery(getOrderInfoParams({ customerId, languageCode, skip }, {}));
  return useHistoryList(query, skip, query.data?.getOrderHistory);
};
