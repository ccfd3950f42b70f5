import type { SizeChart, SizeMatch } from '../../../data/sizes/sizeChart';
import type { MessageKey } from '../../../i18n/messageKeys';

export type GuideView = 'measurements' | 'sizeConversion';

/** The title and the views of a product's size guide. The first view is shown when the guide opens. */
export const getGuideViews = ({
  measurements,
  sizeSystem,
}: SizeChart): { title: MessageKey; views: readonly [GuideView, ...GuideView[]] } => {
  if (measurements.length === 0) {
    return { title: 'sizeGuide.sizeConversion', views: ['sizeConversion'] };
  }
  return sizeSystem.matches.length === 0
    ? { title: 'sizeGuide.measurements', views: ['measurements'] }
    : { title: 'sizeGuide.title', views: ['measurements', 'sizeConversion'] };
};

const MISSING = '-';

/**
 * The first size system becomes the header, and each of the others becomes a row. Missing sizes are shown as
 * a dash.
 */
export const getConversionTable = ([first, ...others]: readonly SizeMatch[]) => {
  const toValues = (match: SizeMatch | undefined) =>
    (match?.sizes ?? []).map(({ value }) => value || MISSING);
  const header = toValues(first);
  return {
    header,
    rows: others.map((match) => {
      const values = toValues(match);
      const missing = Math.max(0, header.length - values.length);
      return { name: match.name, values: [...values, ...Array<string>(missing).fill(MISSING)] };
    }),
  };
};

type Point = { x: number; y: number };
export type PictureSize = { width: number; height: number };

/** The shop's positions for the measurements were made for an older picture with wider margins. */
const OLD_LEFT = 510;
const OLD_WIDTH = 365;
const OLD_TOP = 26;

/** The position of a mark's top left corner, in per cent of the picture's size on screen. */
export const getMarkPosition = (
  { x, y }: Point,
  { width, height }: PictureSize,
): { left: number; top: number } => ({
  left: (100 * (x - (OLD_LEFT - (width - OLD_WIDTH)))) / width - 2.5,
  top: (100 * (y - OLD_TOP)) / height - 1,
});
