type Piece = { originalOrderId: number | string; id: number; sku: string };

/** The same items give the same text, in any order. */
export const describePieces = (pieces: readonly Piece[]) =>
  pieces
    .map(({ originalOrderId, id, sku }) => [originalOrderId, id, sku].join(' '))
    .sort()
    .join();

/**
 * The number of the return that a request has created; undefined if the server hasn't accepted it.
 * `earlierReturns` don't count: an order may have the same size several times, and one may have been returned
 * before.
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
