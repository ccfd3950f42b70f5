import { useEffect, useRef, useState } from 'react';

import { useConnection, useWhenConnected } from '../../base/useConnection';
import { useStableFunction } from '../../base/useStableFunction';

/** All pages so far. Each answer creates a new object. */
type Pages = { meta: { page: number; totalPages: number } };

export type PagedQuery = {
  variables?: object;
  fetchMore: (request: { variables: { page: number } }) => Promise<{ data?: object }>;
};

/** Treats an answer without the page as a failed request. */
const expectPage = ({ data = {} }: { data?: object }) => {
  if (!Object.values(data).some(Boolean)) throw new Error('The shop has answered without the page');
};

/** Fetches the next page of a list, one page at a time. */
export const usePagination = <List extends Pages>(
  list: List | null | undefined,
  { variables, fetchMore }: PagedQuery,
) => {
  // The list and the query of the last request, so that no page is requested twice.
  const continued = useRef<{ list: List; fetchMore: unknown }>(undefined);
  const [error, setError] = useState<unknown>();
  const { page = 0, totalPages = 0 } = list?.meta ?? {};
  const hasMore = page > 0 && page < totalPages;

  const handleFetchNextPage = useStableFunction(async () => {
    const isContinued =
      continued.current?.list === list && continued.current?.fetchMore === fetchMore;
    if (!list || !hasMore || isContinued) return;
    continued.current = { list, fetchMore };
    setError(undefined);
    await fetchMore({ variables: { page: page + 1 } })
      .then(expectPage)
      .catch((failure: unknown) => {
        continued.current = undefined;
        setError(failure);
      });
  });
  useWhenConnected(useConnection(), () => {
    if (error) void handleFetchNextPage();
  });

  const key = JSON.stringify(variables);
  const [shown, setShown] = useState({ key, list });
  const isShorter = shown.key === key && page < (shown.list?.meta.page ?? 0);
  const isCatchingUp = isShorter && hasMore && error === undefined;
  if (!isCatchingUp && (shown.list !== list || shown.key !== key)) {
    setShown({ key, list });
  }
  useEffect(() => {
    if (isCatchingUp) void handleFetchNextPage();
  }, [isCatchingUp, list, handleFetchNextPage]);

  return {
    /** After a refetch, the old list stays visible until as many pages have been fetched again. */
    list: isCatchingUp ? shown.list : list,
    handleFetchNextPage,
    hasMore,
    /** Why the next page couldn't be loaded. */
    pageError: hasMore ? error : undefined,
  };
};
