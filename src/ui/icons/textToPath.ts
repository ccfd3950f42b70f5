type Line = readonly number[];

/** Simple capital letters, 6 units high. Each line is a list of points: x, y, x, y … */
const capitals = {
  A: [
    [0, 6, 2, 0, 4, 6],
    [0.8, 4, 3.2, 4],
  ],
  B: [[3, 3, 0, 3, 0, 0, 3, 0, 4, 0.8, 4, 2.2, 3, 3, 4, 3.8, 4, 5.2, 3, 6, 0, 6, 0, 3]],
  C: [[4, 1, 3, 0, 1, 0, 0, 1, 0, 5, 1, 6, 3, 6, 4, 5]],
  D: [[0, 0, 2.6, 0, 4, 1.4, 4, 4.6, 2.6, 6, 0, 6, 0, 0]],
  E: [
    [3.6, 0, 0, 0, 0, 6, 3.6, 6],
    [0, 3, 3, 3],
  ],
  I: [[0, 0, 0, 6]],
  J: [[3.4, 0, 3.4, 5, 2.4, 6, 1, 6, 0, 5]],
  K: [
    [0, 0, 0, 6],
    [3.8, 0, 0, 3.6],
    [1.3, 2.5, 4, 6],
  ],
  L: [[0, 0, 0, 6, 3.4, 6]],
  M: [[0, 6, 0, 0, 2.2, 3.6, 4.4, 0, 4.4, 6]],
  N: [[0, 6, 0, 0, 4, 6, 4, 0]],
  O: [[1, 0, 3, 0, 4, 1, 4, 5, 3, 6, 1, 6, 0, 5, 0, 1, 1, 0]],
  P: [[0, 6, 0, 0, 3, 0, 4, 0.9, 4, 2.5, 3, 3.4, 0, 3.4]],
  R: [
    [0, 6, 0, 0, 3, 0, 4, 0.9, 4, 2.5, 3, 3.4, 0, 3.4],
    [2, 3.4, 4, 6],
  ],
  S: [[4, 1, 3, 0, 1, 0, 0, 0.9, 0, 2, 1, 3, 3, 3, 4, 4, 4, 5.1, 3, 6, 1, 6, 0, 5]],
  U: [[0, 0, 0, 5, 1, 6, 3, 6, 4, 5, 4, 0]],
  V: [[0, 0, 2, 6, 4, 0]],
  X: [
    [0, 0, 4, 6],
    [4, 0, 0, 6],
  ],
  Y: [
    [0, 0, 2, 3, 4, 0],
    [2, 3, 2, 6],
  ],
} satisfies Record<string, readonly Line[]>;

/** The word itself if `capitals` has all of its letters, otherwise `never`. */
type Drawable<Word extends string> = Word extends `${infer First}${infer Rest}`
  ? First extends keyof typeof capitals
    ? `${First}${Drawable<Rest>}`
    : never
  : '';

const linesOf: { readonly [letter: string]: readonly Line[] | undefined } = capitals;

const BETWEEN = 1.6;

const widthOf = (lines: readonly Line[]) =>
  Math.max(...lines.flatMap((line) => line.filter((_, position) => position % 2 === 0)));

/** Returns a word as one SVG path to be stroked, centred on `x`, with its upper edge at `y`. */
export const textToPath = <Word extends string>(
  word: Word & Drawable<Word>,
  x: number,
  y: number,
  height: number,
): string => {
  const scale = height / 6;
  const letters = [...word].map((letter) => linesOf[letter] ?? []);
  const width = letters.reduce((sum, letter) => sum + widthOf(letter) + BETWEEN, -BETWEEN);
  let left = x - (width * scale) / 2;
  return letters
    .map((lines) => {
      const start = left;
      left += (widthOf(lines) + BETWEEN) * scale;
      return lines
        .map((line) => {
          const points = line.map((value, position) =>
            ((position % 2 === 0 ? start : y) + value * scale).toFixed(2),
          );
          return `M${points.join(' ')}`;
        })
        .join('');
    })
    .join('');
};
