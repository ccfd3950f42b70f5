import type { NavigationState, PartialState } from '@react-navigation/native';

import { openSheets } from '../ui/sheets/openSheets';
import { layoutShifts } from '../ui/layoutShifts';
import { timings } from '../ui/timings';
import { navigationRef } from './navigationRef';

type State = NavigationState | PartialState<NavigationState>;

/** The number of screens that are open on top of each other. Those of other tabs don't count. */
const depthOf = (state: State | undefined): number => {
  const index = state?.index ?? 0;
  return state ? depthOf(state.routes[index]?.state) + (state.type === 'stack' ? index : 0) : 0;
};

/** The largest distance between the two taps of a double tap. */
const reach = 25;

interface Tap {
  /** In milliseconds. Any clock will do, if all taps use the same one. */
  at: number;
  x: number;
  y: number;
}

let first = { at: -Infinity, x: 0, y: 0, place: '' };

/**
 * Whether a tap is the second half of a double tap whose first half has opened or closed a screen or a sheet,
 * or moved a list. It must be ignored, because it would press whatever has just appeared under the finger: it
 * would close the search that has just opened, or remove a second item from the bag. Compares the times of
 * the taps themselves, because a busy phone may handle them late. A quick tap at another place isn't a double
 * tap.
 */
export const isDoubleTap = ({ at, x, y }: Tap): boolean => {
  const depth = navigationRef.isReady() ? depthOf(navigationRef.getRootState()) : 0;
  const place = `${depth} ${openSheets.size} ${layoutShifts.count()}`;
  // Rows move after the server's response, which may take longer than a double tap.
  const isSecond =
    (at - first.at < timings.time300 || layoutShifts.haveRowsJustMoved()) &&
    Math.hypot(x - first.x, y - first.y) < reach &&
    place !== first.place;
  // Remembers the time of the second tap, so that a quick third one is ignored, too.
  first = isSecond ? { ...first, at } : { at, x, y, place };
  return isSecond;
};
