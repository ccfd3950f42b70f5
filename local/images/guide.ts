import type { LocalProduct, LocalShape } from '../data/types';
import { createBrush } from './brush';
import { drawings } from './drawings';
import { PASSES } from './passes';
import { fit, frame } from './studio';

/** The size guide's picture: a white garment, on which the app writes measurements. */
const SIZE = { width: 600, height: 720, pixelRatio: 1, gravity: 'center' } as const;
/** Has the same proportions as the picture, so that the drawing can fill it. */
const SHEET = { width: 300, height: 360 };

export const guideAddress = ({ id }: LocalProduct) => `/images/guides/${id}.svg`;

const MARGIN = 10;
/** The size of the app's text, as fractions of the picture. */
const TEXT = { width: 0.13, height: 0.04 };

/**
 * Where the app writes a measurement. `across` and `down` are fractions of the garment's width and height.
 * The result uses the coordinates of an older picture, as the app expects.
 */
export function guidePosition(
  shape: LocalShape,
  [across, down]: readonly [across: number, down: number],
): { x: number; y: number } {
  const [, extent] = drawings[shape];
  const [left, top, right, bottom] = extent;
  const { scale } = fit(SHEET, extent, '', MARGIN);
  const shareX = 0.5 + ((across - 0.5) * (right - left) * scale) / SHEET.width;
  const shareY = 0.5 + ((down - 0.5) * (bottom - top) * scale) / SHEET.height;
  const offset = 510 - (SIZE.width - 365);
  return {
    x: Math.round((shareX - TEXT.width / 2 + 0.025) * SIZE.width + offset),
    y: Math.round((shareY - TEXT.height / 2 + 0.01) * SIZE.height + 26),
  };
}

export function drawGuide(product: LocalProduct): string {
  const [draw, extent] = drawings[product.shape];
  const brush = createBrush('#fafaf8', product.id);
  const content = draw(brush, false);
  const setting = { definitions: brush.definitions(), surfaces: [] };
  const { markup } = frame(SIZE, SHEET, fit(SHEET, extent, content, MARGIN), setting);
  return markup.replace('%style%', PASSES.sketch);
}
