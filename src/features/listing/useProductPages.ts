import type { ApolloClient, ObservableQuery, OperationVariables } from '@apollo/client';
import { useRef, useState } from 'react';

import { useAutoRetry } from '../../base/useAutoRetry';
import { useLatestRef } from '../../base/useLatestRef';
import { useStableFunction } from '../../base/useStableFunction';
import { usePriceRefetchCount } from '../../data/refetchPrices';
import { hasArrived, type ProductPage } from './productPages';

type FirstPage<Data, Variables extends OperationVariables> = {
  client: ApolloClient;
  observable: ObservableQuery<Data, Variables>;
  data: Data | undefined;
  /** The number of refreshes at the time when `data` was loaded. */
  refreshCount: number | undefined;
};

/** In milliseconds. After a failed request, scrolling requests the page again only after this pause. */
const PAUSE = 1000;

export type NextPage = {
  /** A request for the page has failed. */
  isMissing: boolean;
  /** The error of the last request; undefined while the next one is running. */
  error: unknown;
};

type MissingPage = {
  name: string;
  failedAt: number;
  emptyAnswers: number;
  error: unknown;
};

/**
 * Apollo's cache holds only the first page, for a quick next visit. The other pages stay in React state,
 * because they would take several times the memory in the cache.
 */
export function useProductPages<Data, Variables extends OperationVariables, Product>(
  { client, observable, data, refreshCount }: FirstPage<Data, Variables>,
  read: (answer: Data) => ProductPage<Product, Variables> | undefined,
  onPage: () => void,
) {
  const first = data && read(data);
  const priceCount = usePriceRefetchCount(observable);
  // New prices start a new list, so that pages with old prices don't follow pages with new ones.
  const list = JSON.stringify([refreshCount, priceCount, observable.variables, first?.next]);
  const [further, setFurther] = useState<{
    list: string;
    pages: readonly ProductPage<Product, Variables>[];
  }>({ list, pages: [] });
  const pages = further.list === list ? further.pages : [];
  const next = (pages.at(-1) ?? first)?.next;
  /** Identifies the next page. */
  const name = next && `${list} ${pages.length}`;
  const awaited = useLatestRef(name);

  const [lastMissing, setMissing] = useState<MissingPage>();
  const missing = lastMissing?.name === name ? lastMissing : undefined;

  // Calls the newest `onPage`, which may have changed while the page was loading.
  const reportPage = useStableFunction(onPage);

  const load = async (page: string) => {
    let emptyAnswers = missing?.emptyAnswers ?? 0;
    if (missing) setMissing({ ...missing, error: undefined });
    const join = ({ data: answer }: { data?: unknown }) => {
      const arrived = answer ? read(answer as Data) : undefined;
      if (awaited.current !== page) throw new Error('The list has changed meanwhile');
      if (!arrived?.products.length) emptyAnswers += 1;
      if (!hasArrived(arrived, emptyAnswers)) throw new Error('The page has no products');
      setFurther({ list, pages: [...pages, arrived] });
      setMissing(undefined);
      reportPage();
    };
    const miss = (error: unknown) => {
      if (awaited.current === page) {
        setMissing({ name: page, failedAt: performance.now(), emptyAnswers, error });
      }
      throw error;
    };
    await client
      .query<Data, Variables>({
        query: observable.query,
        variables: { ...observable.variables, ...next } as Variables,
        fetchPolicy: 'no-cache',
      })
      .then(join)
      .catch(miss);
  };

  const asked = useRef<{ page: string; answer: Promise<void> }>(undefined);
  const fetchNextPage = (): Promise<void> => {
    if (!name) return Promise.resolve();
    // Quick scrolling must not request a page again before it is rendered.
    if (asked.current?.page === name) return asked.current.answer;
    const pageRequest = { page: name, answer: load(name) };
    asked.current = pageRequest;
    pageRequest.answer.catch(() => {
      if (asked.current === pageRequest) asked.current = undefined;
    });
    return pageRequest.answer;
  };
  useAutoRetry({
    error: missing?.error,
    refetch: async () => {
      // Does nothing if another list is shown by now.
      if (missing) await fetchNextPage();
    },
  });

  return {
    products: first && [first, ...pages].flatMap(({ products }) => products),
    /** Undefined after the last page. */
    nextPage: name ? { isMissing: missing !== undefined, error: missing?.error } : undefined,
    fetchNextPage: () => void fetchNextPage().catch(() => {}),
    /** Called again and again while the customer scrolls, so it does nothing right after a failed request. */
    reachEnd: async () => {
      if (missing && performance.now() - missing.failedAt < PAUSE) return;
      await fetchNextPage().catch(() => {});
    },
  };
}
