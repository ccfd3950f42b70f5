import type { StoreObject } from '@apollo/client';
import type { FieldMergeFunction } from '@apollo/client/cache';

/**
 * `styledWithProducts` has only the stock of each variant. Merging keeps the other fields, so that open
 * product pages don't refetch them.
 */
export const mergeVariants: FieldMergeFunction<readonly StoreObject[] | null> = (
  existing,
  incoming,
  { mergeObjects },
) =>
  existing && existing.length === incoming?.length
    ? incoming.map((variant, at) => mergeObjects(existing[at] ?? variant, variant))
    : incoming;
