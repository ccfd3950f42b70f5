import { useGetReturnsQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useCustomer } from '../../../state/customer';
import { getOrderInfoParams } from '../getOrderInfoParams';
import { useHistoryList } from './useHistoryList';

/** The newer service's list of returns. */
export const useGetReturns = ({ skip }: { skip: boolean }) => {
  const { customerId } = useCustomer();
  const { languageCode } = useLanguage();
  const query = useGetReturnsQuery(getOrderInfoParams({ customerId, languageCode, skip }, {}));
  return useHistoryList(query, skip, query.data?.getReturns);
};
