import { useLoadFailure } from '../../../ui/feedback/useLoadFailure';
import { getOrderKey, type OrderTileItem } from '../returnOrOrder';
import { type PagedQuery, usePagination } from '../usePagination';

/** A list of orders or returns, with all pages that have been fetched so far. */
export type OrderHistoryList<Entry> = {
  /** `undefined` before the first answer. */
  data: readonly Entry[] | undefined;
  isLoading: boolean;
  /** The first page couldn't be loaded, so it is unknown whether the list is empty. */
  hasFailed: boolean;
  error: unknown;
  retry: () => void;
  hasMore: boolean;
  /** The last request for another page has failed; `pageError` says why. */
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

export const useHistoryList = <Entry extends OrderTileItem>(
  query: Query,
  skip: boolean,
  answer: Answer<Entry> | null | undefined,
): OrderHistoryList<Entry> => {
  const { handleFetchNextPage, list, ...pages } = usePagination(answer, query, getOrderKey);
  const { failure, isLoading, retry } = useLoadFailure(query, !skip && !list);
  return {
    ...pages,
    isPageMissing: pages.pageError !== undefined,
    data: list?.collection,
    isLoading,
    hasFailed: failure !== undefined,
    error: failure,
    retry,
    fetchMore: handleFetchNextPage,
  };
};
