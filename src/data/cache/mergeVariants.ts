import type { StoreObject } from '@apollo/client';
import type { FieldMergeFunction } from '@apollo/client/cache';

/**
 * For `styledWithProducts`, only the stock of each size is fetched. Merging keeps the other fields, which the
 * product's own page shows. Without them, two open product pages would refetch in turn for ever.
 */
export const mergeVariants: FieldMergeFunction<readonly StoreObject[] | null> = (
  existing,
  incoming,
  { mergeObjects },
) =>
  existing && existing.length === incoming?.length
    ? incoming.map((variant, at) => mergeObjects(existing[at] ?? variant, variant))
    : incoming;
