import type { StoreObject } from '@apollo/client';
import type { FieldMergeFunction } from '@apollo/client/cache';

/**
 * In `styledWithProducts`, the variants have only their stock. Merging keeps the fields that the product's
 * own page has fetched. Otherwise, two open product pages would refetch in turn for ever.
 */
export const mergeVariants: FieldMergeFunction<readonly StoreObject[] | null> = (
  existing,
  incoming,
  { mergeObjects },
) =>
  existing && existing.length === incoming?.length
    ? incoming.map((variant, at) => mergeObjects(existing[at] ?? variant, variant))
    : incoming;
