type Piece = { originalOrderId: number | string; id: number; sku: string };

/** The same pieces give the same text, in whatever order they stand. */
export const describePieces = (pieces: readonly Piece[]) =>
  pieces
    .map(({ originalOrderId, id, sku }) => [originalOrderId, id, sku].join(' '))
    .sort()
    .join();

/**
 * The number of the return that a request has become; nothing when the shop has not taken it. An order may hold
 * a size several times, so a number that one of them had before says nothing.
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
