import type { Reference, StoreObject } from '@apollo/client';
import type { FieldMergeFunction } from '@apollo/client/cache';

type CachedRecord = StoreObject | Reference;

type Page = {
  readonly __typename?: string;
  readonly collection?: readonly CachedRecord[] | null;
  readonly meta?: { readonly page?: number } | null;
};
type Arguments = Record<string, unknown> | null;

/** All pages of one list share one cached value; a request without a page starts the list anew. */
const startsAnew = (args: Arguments) => !args?.page;

/** A list that has begun anew while a further page was on its way would miss those between. */
const continues = ({ meta }: Page, args: Arguments) =>
  meta?.page === undefined || Number(args?.page) <= meta.page + 1;

const append = (existing: Page | undefined, incoming: Page | undefined) => [
  ...(existing?.collection ?? []),
  ...(incoming?.collection ?? []),
];

/**
 * A page may repeat what a page before it holds, because the list has grown at its beginning meanwhile:
 * the first entry stays. `identity` is the field that tells entries apart.
 */
export const mergePages =
  (typeName: string, identity: string): FieldMergeFunction<Page> =>
  (existing, incoming, options) => {
    const { args } = options;
    if (startsAnew(args)) return incoming ?? existing;
    if (existing && !(incoming && continues(existing, args))) return existing;
    return {
      __typename: typeName,
      // By the page that was asked for: a shop that counts otherwise would be asked for it for ever.
      meta: incoming?.meta && { ...incoming.meta, page: Number(args?.page) },
      collection: keepFirstOfEach(identity, append(existing, incoming), options),
    };
  };

/** By the order line: `id` is the product's, and an order may hold it in several sizes. */
export const mergeReturnableItems: FieldMergeFunction<readonly CachedRecord[]> = (
  existing = [],
  incoming,
  options,
) => keepFirstOfEach('itemId', [...existing, ...incoming], options);

function keepFirstOfEach(
  field: string,
  records: readonly CachedRecord[],
  { readField }: Parameters<FieldMergeFunction>[2],
) {
  const seen = new Set<unknown>();
  return records.filter((record) => {
    const identity = readField(field, record) ?? record;
    if (seen.has(identity)) return false;
    seen.add(identity);
    return true;
  });
}

export function mergeAppSyncGetProducts(
  existing: Page | undefined,
  incoming: Page | undefined,
  args: Arguments,
): Page | undefined {
  if (startsAnew(args)) return incoming;
  return {
    __typename: 'Products',
    meta: Object.assign({}, existing?.meta, incoming?.meta, { __typename: 'Metadata' }),
    collection: append(existing, incoming),
  };
}
