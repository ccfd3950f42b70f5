import type { Reference, StoreObject } from '@apollo/client';
import type { FieldMergeFunction } from '@apollo/client/cache';

type CachedRecord = StoreObject | Reference;

type Page = {
  readonly __typename?: string;
  readonly collection?: readonly CachedRecord[] | null;
  readonly meta?: { readonly page?: number } | null;
};
type Arguments = Record<string, unknown> | null;

/** All pages of a list are cached as one value. A request without a page number starts the list again. */
const isFirstPage = (args: Arguments) => !args?.page;

/** False if the pages before this one are missing: the list may have started again during the request. */
const continues = ({ meta }: Page, args: Arguments) =>
  meta?.page === undefined || Number(args?.page) <= meta.page + 1;

const append = (existing: Page | undefined, incoming: Page | undefined) => [
  ...(existing?.collection ?? []),
  ...(incoming?.collection ?? []),
];

/**
 * Appends a page to a list, without the entries that the list already has. `identity` is the field that
 * identifies an entry.
 */
export const mergePages =
  (typeName: string, identity: string): FieldMergeFunction<Page> =>
  (existing, incoming, options) => {
    const { args } = options;
    if (isFirstPage(args)) return incoming ?? existing;
    if (existing && !(incoming && continues(existing, args))) return existing;
    return {
      __typename: typeName,
      // Ignores the server's page number: if it didn't go up, the app would request the same page again.
      meta: incoming?.meta && { ...incoming.meta, page: Number(args?.page) },
      collection: keepFirstOfEach(identity, append(existing, incoming), options),
    };
  };

/** Order lines are identified by `itemId`, because two sizes of a product have the same `id`. */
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
  if (isFirstPage(args)) return incoming;
  return {
    __typename: 'Products',
    meta: Object.assign({}, existing?.meta, incoming?.meta, { __typename: 'Metadata' }),
    collection: append(existing, incoming),
  };
}
