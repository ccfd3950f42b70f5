import type { Extent } from './drawings';
import type { Frame } from './transformation';

export type Sheet = { width: number; height: number };

/** The sheet that a drawing is laid on: upright as a rule, lower for a square picture. */
export const sheetFor = ({ width, height }: Frame): Sheet => ({
  width: 300,
  height: Math.min(460, Math.max(300, (300 * height) / width)),
});

const radial = (id: string, attributes: string, stops: string) =>
  `<radialGradient id="${id}" ${attributes}>${stops}</radialGradient>`;

const stop = (at: number, color: string, opacity = 1) =>
  `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`;

/** A paper backdrop in soft light, and the shadow under whatever stands on it. */
export const backdrop = (middle = '#f8f7f5', between = '#f1efec', edge = '#e6e3df') =>
  radial(
    'studio',
    'cx=".5" cy=".42" r=".8"',
    stop(0, middle) + stop(0.6, between) + stop(1, edge),
  ) + radial('ground', '', stop(0, '#000', 0.34) + stop(0.55, '#000', 0.13) + stop(1, '#000', 0));

/**
 * A picture of the size that was asked for. The backdrop fills it; the sheet stands in it whole, at the
 * bottom when the address says so, and never cut off.
 */
export function frame(
  { width, height, pixelRatio, gravity }: Frame,
  definitions: string,
  content: string,
  sheet: Sheet,
): string {
  const scale = Math.min(width / sheet.width, height / sheet.height);
  const left = (width - sheet.width * scale) / 2;
  const rest = height - sheet.height * scale;
  const top = gravity === 'south' ? rest : rest / 2;
  const size = `width="${Math.round(width * pixelRatio)}" height="${Math.round(height * pixelRatio)}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="0 0 ${width} ${height}"><defs>${definitions}</defs><rect width="${width}" height="${height}" fill="url(#studio)"/><g transform="translate(${left.toFixed(2)} ${top.toFixed(2)}) scale(${scale.toFixed(4)})">${content}</g></svg>`;
}

/** Brings a point of a drawing to the middle of the sheet. */
export const place = (sheet: Sheet, x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${sheet.width / 2} ${sheet.height / 2}) scale(${scale.toFixed(3)}) translate(${-x} ${-y})">${content}</g>`;

/** How much a drawing can be enlarged within the margins. */
export const scaleFor = (sheet: Sheet, [left, top, right, bottom]: Extent, margin: number) =>
  Math.min(
    (sheet.width - 2 * margin) / (right - left),
    (sheet.height - 2.4 * margin) / (bottom - top),
    1.35,
  );

/** As large as the margins allow. */
export function fit(sheet: Sheet, extent: Extent, content: string, margin = 24): string {
  const [left, top, right, bottom] = extent;
  const scale = scaleFor(sheet, extent, margin);
  return place(sheet, (left + right) / 2, (top + bottom) / 2, scale, content);
}

/** Close enough to see the seams: above the middle, where collars, laces and clasps are. */
export function closeUp(sheet: Sheet, [left, top, right, bottom]: Extent, content: string): string {
  const x = (left + right) / 2 + (right - left) * 0.1;
  return place(sheet, x, top + (bottom - top) * 0.3, 2.5, content);
}
