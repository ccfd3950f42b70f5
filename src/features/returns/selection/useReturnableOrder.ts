import { useGetReturnableItemsQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';
import { useLoadFailure } from '../../../ui/feedback/useLoadFailure';
import { usePagination } from '../../orders/usePagination';

/** The orders with items that can be returned, page by page. The order `orderId` is always among them. */
export const useReturnableOrder = (orderId: string | number | undefined) => {
  const { languageCode } = useLanguage();
  const query = useGetReturnableItemsQuery({
    variables: { languageCode, orderId: String(orderId ?? '') },
    skip: !orderId,
  });
  const answer = query.data?.getReturnableItems;
  const { handleFetchNextPage, list, pageError } = usePagination(
    answer,
    query,
    ({ orderId: id }) => id,
  );
  const data = list ?? undefined;

  return {
    data,
    ...useLoadFailure(query, Boolean(orderId) && !data),
    pageError,
    fetchMore: () => void handleFetchNextPage(),
  };
};
