import { useEffect, useRef, useState } from 'react';

import { useConnection, useWhenConnected } from '../../base/useConnection';
import { useStableFunction } from '../../base/useStableFunction';

/** The pages that are there; each answer makes it another object. */
type Pages = { meta: { page: number; totalPages: number } };

export type PagedQuery = {
  variables?: object;
  fetchMore: (request: { variables: { page: number } }) => Promise<{ data?: object }>;
};

/** A page that is missing in its answer would be asked for again and again. */
const expectPage = ({ data = {} }: { data?: object }) => {
  if (!Object.values(data).some(Boolean)) throw new Error('The shop has answered without the page');
};

/** Asks for the page after the last one, one at a time. */
export const usePagination = <List extends Pages>(
  list: List | null | undefined,
  { variables, fetchMore }: PagedQuery,
) => {
  // A page joins the list a moment after its answer: until then, its list has been continued already. New flags
  // bring another `fetchMore`, and may leave the same list: the page that was on its way never joins it.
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

  const question = JSON.stringify(variables);
  const [shown, setShown] = useState({ question, list });
  const isShorter = shown.question === question && page < (shown.list?.meta.page ?? 0);
  const isCatchingUp = isShorter && hasMore && error === undefined;
  if (!isCatchingUp && (shown.list !== list || shown.question !== question)) {
    setShown({ question, list });
  }
  useEffect(() => {
    if (isCatchingUp) void handleFetchNextPage();
  }, [isCatchingUp, list, handleFetchNextPage]);

  return {
    /** New flags and each refetch begin the list again: the last one stays until as many pages are there. */
    list: isCatchingUp ? shown.list : list,
    handleFetchNextPage,
    hasMore,
    /** Why the list goes no further. */
    pageError: hasMore ? error : undefined,
  };
};
