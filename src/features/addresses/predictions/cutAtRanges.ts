import type { MatchedRange } from '../../../platform/googlePlacesBridge/contract';

type Piece = { start: number; piece: string; isMatch: boolean };

/** Splits the text into pieces. Even if ranges overlap, each letter is in only one piece. */
export const cutAtRanges = (text: string, ranges: readonly MatchedRange[]): Piece[] => {
  const pieces: Piece[] = [];
  let next = 0;
  const takeUntil = (end: number, isMatch: boolean) => {
    const piece = text.slice(next, end);
    if (piece) pieces.push({ start: next, piece, isMatch });
    next = Math.max(next, end);
  };
  for (const { start, end } of [...ranges].sort((left, right) => left.start - right.start)) {
    takeUntil(start, false);
    takeUntil(end + 1, true);
  }
  takeUntil(text.length, false);
  return pieces;
};
