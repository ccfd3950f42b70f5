/**
 * The index of the letter at the height `y`. Above the column it is the first letter, below it the last one.
 */
export const letterAt = (y: number, columnHeight: number, letterCount: number): number => {
  'worklet';
  if (columnHeight <= 0) return 0;
  const letter = Math.ceil((y / columnHeight) * letterCount) - 1;
  return Math.min(Math.max(letter, 0), letterCount - 1);
};
