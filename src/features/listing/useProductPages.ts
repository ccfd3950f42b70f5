import type { ApolloClient, ObservableQuery, OperationVariables } from '@apollo/client';
import { useRef, useState } from 'react';

import { useAutoRetry } from '../../base/useAutoRetry';
import { useLatestRef } from '../../base/useLatestRef';
import { useStableFunction } from '../../base/useStableFunction';
import { hasArrived, type ProductPage } from './productPages';

type FirstPage<Data, Variables extends OperationVariables> = {
  client: ApolloClient;
  observable: ObservableQuery<Data, Variables>;
  data: Data | undefined;
  /** Counts how often prices have become old, up to `data`. */
  refreshCount: number | undefined;
};

/** In milliseconds, after a failed try, while the customer scrolls on. */
const PAUSE = 1000;

export type NextPage = {
  /** A try has failed. */
  isMissing: boolean;
  /** Of the last try; gone while the page is asked for once more. */
  error: unknown;
};

type MissingPage = {
  name: string;
  failedAt: number;
  emptyAnswers: number;
  error: unknown;
};

/**
 * A list of which the client's cache holds the first page alone, so that another visit begins at once. The
 * cache follows each name and price by itself: there the pages after it would need several times the room.
 */
export function useProductPages<Data, Variables extends OperationVariables, Product>(
  { client, observable, data, refreshCount }: FirstPage<Data, Variables>,
  read: (answer: Data) => ProductPage<Product, Variables> | undefined,
  onPage: () => void,
) {
  const first = data && read(data);
  // Pages with old prices don't go on a list with new ones.
  const list = JSON.stringify([refreshCount, observable.variables, first?.next]);
  const [further, setFurther] = useState<{
    list: string;
    pages: readonly ProductPage<Product, Variables>[];
  }>({ list, pages: [] });
  const pages = further.list === list ? further.pages : [];
  const next = (pages.at(-1) ?? first)?.next;
  /** Of the page after those that are there. */
  const name = next && `${list} ${pages.length}`;
  const awaited = useLatestRef(name);

  const [lastMissing, setMissing] = useState<MissingPage>();
  const missing = lastMissing?.name === name ? lastMissing : undefined;

  // What a page is reported with may have changed while it was on its way.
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
  const askForNextPage = (): Promise<void> => {
    if (!name) return Promise.resolve();
    // A page joins the list a moment after its answer: a quick thumb may ask for it again in between.
    if (asked.current?.page === name) return asked.current.answer;
    const question = { page: name, answer: load(name) };
    asked.current = question;
    question.answer.catch(() => {
      if (asked.current === question) asked.current = undefined;
    });
    return question.answer;
  };
  useAutoRetry({
    error: missing?.error,
    refetch: async () => {
      // Another list may stand here by now, which has asked for what it needs.
      if (missing) await askForNextPage();
    },
  });

  return {
    products: first && [first, ...pages].flatMap(({ products }) => products),
    /** What follows the products that are there, if anything does. */
    nextPage: name ? { isMissing: missing !== undefined, error: missing?.error } : undefined,
    askForNextPage: () => void askForNextPage().catch(() => {}),
    /** Scrolling reaches the end again and again: a shop that can't answer is left alone for a moment. */
    reachEnd: async () => {
      if (missing && performance.now() - missing.failedAt < PAUSE) return;
      await askForNextPage().catch(() => {});
    },
  };
}
