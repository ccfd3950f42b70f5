import { useGetOrderDetailsQuery } from '../../../data/commerce/operations';
import { type AskedRecord, useDetailsParams } from './useDetailsParams';

/** One order of the older service. */
export const useGetOrderDetails = ({ id, skip }: AskedRecord) => {
  const { data, loading, error } = useGetOrderDetailsQuery(
    useDetailsParams({ orderId: Number(id) }, skip),
  );
  return { data: data?.getOrderDetails, isLoading: loading, error };
};
