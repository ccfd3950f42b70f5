/*
 * Cuts one page out of a product list, with cursors that hold a product's position and id.
 */
import { GraphQLError } from 'graphql';

import type { LocalProduct } from '../data/types';

type ProductEdge = { cursor: string; node: LocalProduct };

const toCursor = (place: number, { id }: LocalProduct) =>
  Buffer.from(`${place}:${id}`).toString('base64url');

/** Continues after the cursor's product, or at its old position if the product is no longer in the list. */
function placeAfter(products: readonly LocalProduct[], after: string): number {
  if (!after) return 0;
  const match = /^(\d+):(\d+)$/.exec(Buffer.from(after, 'base64url').toString());
  if (!match) throw new GraphQLError(`"${after}" is no cursor of this list`);
  const found = products.findIndex(({ id }) => id === Number(match[2]));
  // After cursor `1:3`, product 3 now at index 0 gives start 1. If product 3 is gone, the start is
  // also 1, where its successor has moved up.
  return found >= 0 ? found + 1 : Number(match[1]);
}

/**
 * A `first` of 0 gives no edges and null cursors, but still the total. Throws on a negative
 * `first` and on a malformed cursor.
 */
export function pageOf(products: readonly LocalProduct[], first: number, after: string) {
  if (first < 0) throw new GraphQLError(`"first" must not be negative, but is ${first}`);
  const start = placeAfter(products, after);
  const edges: ProductEdge[] = products
    .slice(start, start + first)
    .map((node, index) => ({ node, cursor: toCursor(start + index, node) }));
  return {
    edges,
    pageInfo: {
      hasPreviousPage: start > 0,
      hasNextPage: start + edges.length < products.length,
      startCursor: edges[0]?.cursor ?? null,
      endCursor: edges.at(-1)?.cursor ?? null,
    },
    paginationInfo: { totalProducts: products.length },
  };
}
