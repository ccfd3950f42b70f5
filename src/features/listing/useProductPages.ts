import type { ApolloClient, ObservableQuery, OperationVariables } from '@apollo/client';
import { useState } from 'react';

import { useLatestRef } from '../../state/useLatestRef';
import { useStableFunction } from '../../state/useStableFunction';
import type { ProductPage } from './productPages';

type FirstPage<Data, Variables extends OperationVariables> = {
  client: ApolloClient;
  observable: ObservableQuery<Data, Variables>;
  data: Data | undefined;
};

/**
 * A list of which the client's cache holds the first page alone, so that another visit begins at once. The
 * cache follows each name and price by itself: there the pages after it would need several times the room.
 */
export function useProductPages<Data, Variables extends OperationVariables, Product>(
  { client, observable, data }: FirstPage<Data, Variables>,
  read: (answer: Data) => ProductPage<Product, Variables> | undefined,
  onPage: () => void,
) {
  const first = data && read(data);
  const list = JSON.stringify([observable.variables, first?.next]);
  const [further, setFurther] = useState<{
    list: string;
    pages: readonly ProductPage<Product, Variables>[];
  }>({ list, pages: [] });
  const pages = further.list === list ? further.pages : [];
  const next = (pages.at(-1) ?? first)?.next;

  const currentList = useLatestRef(list);
  // What a page is told with may have changed while it was on its way.
  const tellPage = useStableFunction(onPage);

  return {
    products: first && [first, ...pages].flatMap(({ products }) => products),
    /** Names the page after those that are there. */
    nextPage: next && `${list} ${pages.length}`,
    askForNextPage: async () => {
      const { data: answer } = await client.query<Data, Variables>({
        query: observable.query,
        variables: { ...observable.variables, ...next } as Variables,
        fetchPolicy: 'no-cache',
      });
      const page = answer && read(answer as Data);
      if (!page || currentList.current !== list) return;
      setFurther({ list, pages: [...pages, page] });
      tellPage();
    },
  };
}
