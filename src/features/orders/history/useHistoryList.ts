import { useLoadFailure } from '../../../ui/feedback/useLoadFailure';
import { type PagedQuery, usePagination } from '../usePagination';

/** Orders or returns, as many pages of them as have been asked for. */
export type OrderHistoryList<Entry> = {
  /** Nothing before the first answer. */
  data: readonly Entry[] | undefined;
  isLoading: boolean;
  /** Asked and not answered: nobody knows whether there is anything to list. */
  hasFailed: boolean;
  error: unknown;
  askAgain: () => void;
  hasMore: boolean;
  /** The last try to get a further page has failed, and why. */
  isPageMissing: boolean;
  pageError: unknown;
  fetchMore: () => Promise<void>;
};

type Answer<Entry> = {
  collection: readonly Entry[];
  meta: { page: number; totalPages: number };
};

type Query = PagedQuery & {
  loading: boolean;
  error?: unknown;
  refetch: () => Promise<unknown>;
};

export const useHistoryList = <Entry>(
  query: Query,
  skip: boolean,
  answer: Answer<Entry> | null | undefined,
): OrderHistoryList<Entry> => {
  const { handleFetchNextPage, list, ...pages } = usePagination(answer, query);
  const { failure, isLoading, retry } = useLoadFailure(query, !skip && !list);
  return {
    ...pages,
    isPageMissing: pages.pageError !== undefined,
    data: list?.collection,
    isLoading,
    hasFailed: failure !== undefined,
    error: failure,
    askAgain: retry,
    fetchMore: handleFetchNextPage,
  };
};
