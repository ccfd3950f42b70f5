import type { SizeChart, SizeMatch } from '../../../data/sizes/sizeChart';
import type { MessageKey } from '../../../i18n/messageKeys';

export type GuideView = 'measurements' | 'sizeConversion';

/** What a size chart has to show, and under which title. The first view is the one that opens. */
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

/** The first size system heads the columns; every other one is a row, filled up to their number. */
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
