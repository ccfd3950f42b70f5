import { useRef, useState } from 'react';

import { useGetReturnableItemsQuery } from '../../../data/commerce/operations';
import { useLanguage } from '../../../i18n/useLanguage';

/** What can be sent back, beginning with one order, page by page. */
export const useReturnableOrder = (orderId: string | number | undefined) => {
  const { languageCode } = useLanguage();
  const query = useGetReturnableItemsQuery({
    variables: { languageCode, orderId: String(orderId ?? '') },
    skip: !orderId,
  });
  const data = query.data?.getReturnableItems ?? undefined;
  const { page, totalPages } = data?.meta ?? {};

  const [pageError, setPageError] = useState<unknown>();
  // A page joins the list a moment after its answer: until then, nobody asks for it again.
  const continuedList = useRef<object>(undefined);
  const fetchMore = async () => {
    if (!page || page === totalPages || data === continuedList.current) return;
    continuedList.current = data;
    setPageError(undefined);
    await query.fetchMore({ variables: { page: page + 1 } }).catch((error: unknown) => {
      continuedList.current = undefined;
      setPageError(error);
    });
  };

  return {
    data,
    isLoading: query.loading,
    /** Why there is no list. */
    error: data ? undefined : query.error,
    retry: () => void query.refetch().catch(() => {}),
    /** Why the list goes no further. */
    pageError,
    fetchMore: () => void fetchMore(),
  };
};
