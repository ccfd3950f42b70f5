import { useEffect, useState } from 'react';

import type { OrderSummaryFragment } from '../../../data/commerce/generated';
import { isReturnedOrder } from '../returnOrOrder';
import type { OrderHistoryList } from './useHistoryList';

/**
 * The returned orders among all of the older service. Its next page may hold none of them, and a list that
 * doesn't grow never reaches its end again: pages are read on until one brings some.
 */
export const useReturnedOrders = (
  history: OrderHistoryList<OrderSummaryFragment>,
  isShown: boolean,
): OrderHistoryList<OrderSummaryFragment> => {
  const [wanted, setWanted] = useState(1);
  const { data, hasMore, isPageMissing, fetchMore } = history;
  const returned = data?.filter((order) => isReturnedOrder(order, false));
  const found = returned?.length ?? 0;
  const isReadingOn = isShown && found < wanted && hasMore && !isPageMissing;

  useEffect(() => {
    if (isReadingOn) void fetchMore();
  }, [isReadingOn, data, fetchMore]);

  const readOn = () => {
    setWanted(found + 1);
    return fetchMore();
  };
  if (found === 0 && hasMore) {
    return {
      ...history,
      data: undefined,
      isLoading: history.isLoading || isReadingOn,
      hasFailed: isPageMissing,
      askAgain: () => void readOn(),
      fetchMore: readOn,
    };
  }
  return { ...history, data: returned, fetchMore: readOn };
};
