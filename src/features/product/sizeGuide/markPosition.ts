type Point = { x: number; y: number };
export type PictureSize = { width: number; height: number };

/** The shop counts the marks on the layout of an older picture, whose garment stood further in. */
const OLD_LEFT = 510;
const OLD_WIDTH = 365;
const OLD_TOP = 26;

/** Where a mark's upper left corner stands, in per cent of the picture as it is drawn. */
export const getMarkPosition = (
  { x, y }: Point,
  { width, height }: PictureSize,
): { left: number; top: number } => ({
  left: (100 * (x - (OLD_LEFT - (width - OLD_WIDTH)))) / width - 2.5,
  top: (100 * (y - OLD_TOP)) / height - 1,
});
