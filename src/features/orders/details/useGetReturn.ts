import { useGetReturnQuery } from '../../../data/commerce/operations';
import { type AskedRecord, useDetailsParams } from './useDetailsParams';

/** One return; only the newer service has them. */
export const useGetReturn = ({ id, skip }: AskedRecord) => {
  const { data, loading, error } = useGetReturnQuery(
    useDetailsParams({ returnAuthorization: String(id) }, skip),
  );
  return { data: data?.getReturn, isLoading: loading, error };
};
