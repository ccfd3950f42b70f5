import type { ApolloCache } from '@apollo/client';

/**
 * Removes all cached records whose id begins with `prefix`, such as "Cart". Open queries that show one of
 * them are fetched again.
 */
export function deleteFromApolloCache(cache: ApolloCache, prefix: string) {
  const records: unknown = cache.extract();
  if (typeof records !== 'object' || records === null) return;
  cache.batch({
    update: () => {
      for (const id of Object.keys(records)) if (id.startsWith(prefix)) cache.evict({ id });
    },
  });
}
