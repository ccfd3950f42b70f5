import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

/** The fetch policy of the screen's own query. */
type PrefetchPolicy = 'cache-first' | 'cache-and-network' | 'no-cache';

/**
 * Prefetches a screen's query while the screen is being rendered. The screen's own query finds the answer in
 * the cache or joins the request, so both must take their variables from the same function.
 */
export function prefetchQuery<Data, Variables extends OperationVariables>(
  { client }: { readonly client: ApolloClient | undefined },
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  fetchPolicy: PrefetchPolicy = 'cache-first',
): void {
  void client
    ?.query<Data, OperationVariables>({
      query,
      variables,
      // `prefetchLink` hands the answer to a screen that always fetches. A copy in the cache would delay the
      // render.
      fetchPolicy: fetchPolicy === 'cache-first' ? fetchPolicy : 'no-cache',
      // `prefetchLink` shares the request, not Apollo's deduplication, so that a failure is shared, too.
      context: { isPrefetch: true, isScreenQuery: true, queryDeduplication: false },
    })
    // The screen shows the error.
    .catch(() => {});
}
