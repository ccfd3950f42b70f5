const padTo = (width: number, value: number): string =>
  value < 10 ** (width - 1) ? String(value).padStart(width, '0') : String(value);

/** 7 gives "07". */
export const padSingleDigit = (value = 0): string => padTo(2, value);

/** 7 gives "007". */
export const padDoubleDigit = (value = 0): string => padTo(3, value);

/** The first number in a text: 89.5 for "$89.50", but 1 for "$1,089". */
export const getNumberFromString = (text?: string | null): number =>
  Number(/[+-]?\d+(\.\d+)?/.exec(text ?? '')?.[0] ?? NaN);

/** `nudge` corrects numbers that are stored slightly too low, such as 1.005. */
export const precisionRound = (value: number, precision = 5): number => {
  const factor = 10 ** precision;
  const nudge = precision >= 0 ? 0.01 / factor : 0;
  return Math.round((value + nudge) * factor) / factor;
};

/** @public */
export const toSeconds = (milliseconds: number): number =>
  Math.round((milliseconds / 1000 + Number.EPSILON) * 100) / 100;
