import { useEffect, useRef, useState } from 'react';

import { useConnection, useWhenConnected } from '../../base/useConnection';
import { useStableFunction } from '../../base/useStableFunction';
import { joinEntries } from './joinEntries';

/** All pages so far. Each answer creates a new object. */
type Pages<Entry> = {
  collection: readonly Entry[];
  meta: { page: number; totalPages: number };
};

export type PagedQuery = {
  variables?: object;
  fetchMore: (request: { variables: { page: number } }) => Promise<{ data?: object }>;
};

/** Treats an answer without the page as a failed request. */
const expectPage = ({ data = {} }: { data?: object }) => {
  if (!Object.values(data).some(Boolean)) throw new Error('The shop has answered without the page');
};

/** Fetches the next page of a list, one page at a time. `identify` returns an entry's number. */
export const usePagination = <Entry>(
  list: Pages<Entry> | null | undefined,
  { variables, fetchMore }: PagedQuery,
  identify: (entry: Entry) => unknown,
) => {
  // The list and the query of the last request, so that no page is requested twice.
  const continued = useRef<{ list: object; fetchMore: unknown }>(undefined);
  const [failure, setFailure] = useState<{ list: object; error: unknown }>();
  const error = failure?.list === list ? failure?.error : undefined;
  const { page = 0, totalPages = 0 } = list?.meta ?? {};
  const hasMore = page > 0 && page < totalPages;

  const handleFetchNextPage = useStableFunction(async () => {
    const isContinued =
      continued.current?.list === list && continued.current?.fetchMore === fetchMore;
    if (!list || !hasMore || isContinued) return;
    const request = { list, fetchMore };
    continued.current = request;
    setFailure(undefined);
    await fetchMore({ variables: { page: page + 1 } })
      .then(expectPage)
      .catch((reason: unknown) => {
        if (continued.current !== request) return;
        continued.current = undefined;
        setFailure({ list, error: reason });
      });
  });
  useWhenConnected(useConnection(), () => {
    if (error) void handleFetchNextPage();
  });

  const key = JSON.stringify(variables);
  const [last, setLast] = useState({ key, list, shown: list });
  // After a refetch, the list has only its first page again.
  const earlier = last.key === key && hasMore ? last.shown : undefined;
  const isShorter = page < (earlier?.meta.page ?? 0);
  const join = () =>
    list && earlier && isShorter
      ? { ...earlier, collection: joinEntries(list.collection, earlier.collection, identify) }
      : list;
  const current = last.key === key && last.list === list ? last : { key, list, shown: join() };
  if (current !== last) setLast(current);

  const isCatchingUp = isShorter && error === undefined;
  useEffect(() => {
    if (isCatchingUp) void handleFetchNextPage();
  }, [isCatchingUp, list, handleFetchNextPage]);

  return {
    /** After a refetch, the earlier entries stay visible below the new ones until they have arrived again. */
    list: current.shown,
    handleFetchNextPage,
    hasMore,
    /** Why the next page couldn't be loaded. */
    pageError: hasMore ? error : undefined,
  };
};
