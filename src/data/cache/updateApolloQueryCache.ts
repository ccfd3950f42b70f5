import type { ApolloCache, OperationVariables, TypedDocumentNode } from '@apollo/client';

/** Merges `patch` into the first root field of a cached result. Does nothing if the query isn't cached. */
export function updateApolloQueryCache<
  Data extends Record<string, unknown>,
  Variables extends OperationVariables,
>(
  cache: ApolloCache,
  query: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  patch: Record<string, unknown>,
) {
  cache.updateQuery<Data, Variables>({ query, variables }, (cached) => {
    const [field] = Object.keys(cached ?? {});
    return cached && field
      ? { ...cached, [field]: Object.assign({}, cached[field], patch) }
      : undefined;
  });
}
