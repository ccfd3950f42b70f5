import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client';

/** How the screen asks: whether it is content with what the cache holds. */
type PrefetchPolicy = 'cache-first' | 'cache-and-network' | 'no-cache';

/**
 * Asks at a touch what the screen that it opens will ask, while that screen is still to be drawn. The screen's
 * own query finds the answer in the cache or joins the request, and is answered as if it had sent it: so the
 * variables come from the function that the screen uses.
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
      // Who asks in any case is handed the answer: kept here, too, it would hold up the drawing.
      fetchPolicy: fetchPolicy === 'cache-first' ? fetchPolicy : 'no-cache',
      // The joining link shares the request, so that its failure is shared, too.
      context: { isPrefetch: true, isScreenQuery: true, queryDeduplication: false },
    })
    // The screen says what has failed.
    .catch(() => {});
}
