import { useGetOrderQuery } from '../../../data/commerce/operations';
import { type AskedRecord, useDetailsParams } from './useDetailsParams';

/** One order of the newer service. */
export const useGetOrder = ({ id, skip }: AskedRecord) => {
  const { data, loading, error } = useGetOrderQuery(
    useDetailsParams({ orderId: String(id) }, skip),
  );
  return { data: data?.getOrder, isLoading: loading, error };
};
