type Piece = { originalOrderId: number | string; id: number; sku: string };

/** A text for comparing two lists of items. The order of the items doesn't matter. */
export const describePieces = (pieces: readonly Piece[]) =>
  pieces
    .map(({ originalOrderId, id, sku }) => [originalOrderId, id, sku].join(' '))
    .sort()
    .join();

/**
 * Finds the number of the return that was created for these items. `earlierReturns` are skipped, because they
 * may have the same products in the same sizes.
 */
export const findNewReturn = (
  requested: readonly Piece[],
  held: readonly (Piece & { authorizationNumber: string | null })[],
  earlierReturns: readonly string[] = [],
): string | undefined =>
  held
    .flatMap(({ authorizationNumber }) => authorizationNumber || [])
    .find(
      (number) =>
        !earlierReturns.includes(number) &&
        describePieces(held.filter((piece) => piece.authorizationNumber === number)) ===
          describePieces(requested),
    );
