import { useRef, useState } from 'react';

import { useStableFunction } from '../../../state/useStableFunction';

type Pagination = {
  /** The pages that are there; each answer makes it another object. */
  list: object | undefined;
  currentPage: number | undefined;
  totalPages: number | undefined;
  fetchMoreHandler: (request: { variables: { page: number } }) => Promise<unknown>;
};

/** Asks for the page after the last one, one at a time. */
export const usePagination = ({ list, currentPage, totalPages, fetchMoreHandler }: Pagination) => {
  // A page joins the list a moment after its answer: until then, its list has been continued already.
  const continuedList = useRef<object>(undefined);
  const [isPageMissing, setIsPageMissing] = useState(false);
  const hasMore = Boolean(currentPage) && currentPage !== totalPages;

  const handleFetchNextPage = useStableFunction(async () => {
    if (!currentPage || !hasMore || list === continuedList.current) return;
    continuedList.current = list;
    setIsPageMissing(false);
    try {
      await fetchMoreHandler({ variables: { page: currentPage + 1 } });
    } catch {
      // The links have told of it.
      continuedList.current = undefined;
      setIsPageMissing(true);
    }
  });
  return { handleFetchNextPage, hasMore, isPageMissing: isPageMissing && hasMore };
};
