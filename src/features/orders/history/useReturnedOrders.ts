import { useEffect, useState } from 'react';

import type { OrderSummaryFragment } from '../../../data/commerce/generated';
import { isReturnedOrder } from '../returnOrOrder';
import type { OrderHistoryList } from './useHistoryList';

/** More than a screen shows: only a list that can be scrolled comes to its end. */
const SCREENFUL = 10;

/**
 * The returned orders among all of the older service. Its next page may hold none of them, so pages are
 * read on until there are enough to scroll.
 */
export const useReturnedOrders = (
  history: OrderHistoryList<OrderSummaryFragment>,
  isShown: boolean,
): OrderHistoryList<OrderSummaryFragment> => {
  const [wanted, setWanted] = useState(SCREENFUL);
  const { data, hasMore, isPageMissing, fetchMore } = history;
  const returned = data?.filter((order) => isReturnedOrder(order, false));
  const found = returned?.length ?? 0;
  const isReadingOn = isShown && found < wanted && hasMore && !isPageMissing;

  useEffect(() => {
    if (isReadingOn) void fetchMore();
  }, [isReadingOn, data, fetchMore]);

  const readOn = () => {
    setWanted(found + SCREENFUL);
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
