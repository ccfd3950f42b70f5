import { useEffect, useState } from 'react';

import type { OrderSummaryFragment } from '../../../data/commerce/generated';
import { isReturnedOrder } from '../returnOrOrder';
import type { OrderHistoryList } from './useHistoryList';

/** More rows than fit on a screen, because the next page is fetched only when the customer scrolls. */
const SCREENFUL = 10;

/**
 * The older service has no list of returns, so this picks the returned orders from the list of all orders. It
 * fetches more pages until there are enough rows to scroll.
 */
export const useReturnedOrders = (
  history: OrderHistoryList<OrderSummaryFragment>,
  isShown: boolean,
): OrderHistoryList<OrderSummaryFragment> => {
  const [wanted, setWanted] = useState(SCREENFUL);
  const { data, hasMore, isPageMissing, fetchMore } = history;
  const returned = data?.filter((order) => isReturnedOrder(order, false));
  const found = returned?.length ?? 0;
  const isFetchingMore = isShown && found < wanted && hasMore && !isPageMissing;

  useEffect(() => {
    if (isFetchingMore) void fetchMore();
  }, [isFetchingMore, data, fetchMore]);

  const fetchMoreReturns = () => {
    setWanted(found + SCREENFUL);
    return fetchMore();
  };
  if (found === 0 && hasMore) {
    return {
      ...history,
      data: undefined,
      isLoading: history.isLoading || isFetchingMore,
      hasFailed: isPageMissing,
      retry: () => void fetchMoreReturns(),
      fetchMore: fetchMoreReturns,
    };
  }
  return { ...history, data: returned, fetchMore: fetchMoreReturns };
};
