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
      // A screen that always fetches gets the answer from `prefetchLink`. Writing the answer into the cache,
      // too, would delay the render.
      fetchPolicy: fetchPolicy === 'cache-first' ? fetchPolicy : 'no-cache',
      // Unlike Apollo's deduplication, `prefetchLink` also shares a failure with the screen.
      context: { isPrefetch: true, isScreenQuery: true, queryDeduplication: false },
    })
    // The screen shows the error.
    .catch(() => {});
}
