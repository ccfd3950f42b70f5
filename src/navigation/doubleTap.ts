import { layoutShifts } from '../ui/layoutShifts';
import { openSheets } from '../ui/sheets/openSheets';
import { timings } from '../ui/timings';
import { getFocusedScreenKey } from './getFocusedScreenKey';

/** The largest distance between the two taps of a double tap. */
const reach = 25;

interface Tap {
  /** In milliseconds, from any clock that all taps share. */
  at: number;
  x: number;
  y: number;
}

let first = { at: -Infinity, x: 0, y: 0, place: '' };

/**
 * Whether to ignore a tap. True for the second half of a double tap if the first half has changed what is
 * under the finger. `at` is the time of the tap itself, because a busy phone may handle taps late.
 */
export const isDoubleTap = ({ at, x, y }: Tap): boolean => {
  const place = `${getFocusedScreenKey()} ${openSheets.size} ${layoutShifts.count()}`;
  // After the server's response, rows can move under the finger, so a late second tap counts, too.
  const isSecond =
    (at - first.at < timings.time300 || layoutShifts.haveRowsJustMoved()) &&
    Math.hypot(x - first.x, y - first.y) < reach &&
    place !== first.place;
  // Remembers the time of the second tap, so that a quick third one is ignored, too.
  first = isSecond ? { ...first, at } : { at, x, y, place };
  return isSecond;
};
