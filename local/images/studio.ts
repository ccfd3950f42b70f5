import type { Surface } from './brush';
import type { Extent } from './drawings';
import { CREASE } from './passes';
import type { Frame } from './transformation';

type Sheet = { width: number; height: number };

/** A drawing from which `pixelThread.mjs` makes a photograph. */
export type Sketch = {
  /** SVG, with `%style%` where a style of `passes.ts` is inserted. */
  markup: string;
  /** In pixels. */
  width: number;
  height: number;
  /** The pixels for each unit of the drawing, and the position of its upper left corner in the picture. */
  view: { unit: number; left: number; top: number };
  surfaces: readonly Surface[];
};

/** The largest picture. Requests for a larger one get this size, as from a real image host. */
const MOST_PIXELS = 2_400_000;

/**
 * The sheet for a drawing. All upright pictures have the same sheet, so that nothing moves when a sharper
 * picture replaces a coarse one.
 */
export const sheetFor = ({ width, height }: Frame): Sheet => ({
  width: 300,
  height: height > width ? 460 : 300,
});

/** The shadow on the ground under a product. */
const GROUND =
  '<radialGradient id="ground"><stop offset="0" stop-opacity=".34"/><stop offset=".55" stop-opacity=".13"/><stop offset="1" stop-opacity="0"/></radialGradient>';

/** A drawing. Its point `x`, `y` is placed in the middle of the sheet. */
export type Placed = { content: string; x: number; y: number; scale: number };

type Setting = {
  definitions: string;
  surfaces: readonly Surface[];
  /** Drawn behind the product, over the whole sheet; white by default. */
  wall?: string;
};

/**
 * Fits the sheet into a picture of the requested size. The sheet is in the middle of the picture, or at the
 * bottom if `gravity` is "south".
 */
export function frame(
  { width, height, pixelRatio: wanted, gravity }: Frame,
  sheet: Sheet,
  { content, x, y, scale }: Placed,
  { definitions, surfaces, wall = '' }: Setting,
): Sketch {
  const pixelRatio = Math.min(wanted, Math.sqrt(MOST_PIXELS / (width * height)));
  const fitting = Math.min(width / sheet.width, height / sheet.height);
  const rest = height - sheet.height * fitting;
  const middleX = width / 2;
  const middleY = (gravity === 'south' ? rest : rest / 2) + (sheet.height / 2) * fitting;
  const drawn = fitting * scale;
  const [left, top] = [middleX - x * drawn, middleY - y * drawn];
  const size = { width: Math.round(width * pixelRatio), height: Math.round(height * pixelRatio) };
  const number = (value: number) => value.toFixed(3);
  // resvg crashes on a clipped group that is outside the picture, so each clipped group also gets an
  // invisible point in the middle of the picture.
  const point = `<path class="s" d="M${number(x)} ${number(y)}h1v1h-1Z" fill-opacity="0"/>`;
  return {
    markup: `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}" viewBox="0 0 ${width} ${height}"><style>%style%</style><defs>${CREASE}${GROUND}${definitions}</defs>${wall}<g transform="translate(${number(left)} ${number(top)}) scale(${number(drawn)})">${content.replaceAll('%point%', point)}</g></svg>`,
    ...size,
    view: { unit: drawn * pixelRatio, left: left * pixelRatio, top: top * pixelRatio },
    surfaces,
  };
}

/** Makes the drawing as large as the margins allow. */
export function fit(
  sheet: Sheet,
  [left, top, right, bottom]: Extent,
  content: string,
  margin = 16,
): Placed {
  const scale = Math.min(
    (sheet.width - 2 * margin) / (right - left),
    (sheet.height - 3 * margin) / (bottom - top),
    1.5,
  );
  return { content, x: (left + right) / 2, y: (top + bottom) / 2, scale };
}
