import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

/** The fetch policy of the screen's own query. */
type PrefetchPolicy = 'cache-first' | 'cache-and-network' | 'no-cache';

/**
 * Fetches a screen's data while the screen is being rendered. The screen's own query uses this answer, or
 * joins the running request. Both need the same variables, so take them from the same function.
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
      // Only `cache-first` screens need the answer in the cache. All others get it from `prefetchLink`.
      fetchPolicy: fetchPolicy === 'cache-first' ? fetchPolicy : 'no-cache',
      // `prefetchLink` replaces Apollo's deduplication, which wouldn't share a failed request with the
      // screen.
      context: { isPrefetch: true, isScreenQuery: true, queryDeduplication: false },
    })
    // The screen shows the error.
    .catch(() => {});
}
