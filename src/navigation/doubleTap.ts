import type { NavigationState, PartialState } from '@react-navigation/native';

import { openSheets } from '../ui/sheets/openSheets';
import { layoutShifts } from '../ui/layoutShifts';
import { timings } from '../ui/timings';
import { navigationRef } from './navigationRef';

type State = NavigationState | PartialState<NavigationState>;

/** How many screens lie over each other where the customer is. Another tab lies beside them. */
const depthOf = (state: State | undefined): number => {
  const index = state?.index ?? 0;
  return state ? depthOf(state.routes[index]?.state) + (state.type === 'stack' ? index : 0) : 0;
};

/** A finger that taps twice hits about the same place. */
const reach = 25;

interface Tap {
  /** In milliseconds, on any clock that all taps share. */
  at: number;
  x: number;
  y: number;
}

let first = { at: -Infinity, x: 0, y: 0, place: '' };

/**
 * Whether a tap is the second half of a double tap whose first half has opened or closed a screen or a
 * sheet, or moved a list. It would press what that has brought under the finger: the search would close
 * as soon as it opens, and two pieces would leave the bag.
 * The taps' own times count, so a busy phone that reads them late judges alike. A quick thumb that
 * goes on elsewhere means what it does.
 */
export const isDoubleTap = ({ at, x, y }: Tap): boolean => {
  const depth = navigationRef.isReady() ? depthOf(navigationRef.getRootState()) : 0;
  const place = `${depth} ${openSheets.size} ${layoutShifts.count()}`;
  // Rows move once the shop has answered, which may take longer than a double tap.
  const isSecond =
    (at - first.at < timings.time300 || layoutShifts.haveRowsJustMoved()) &&
    Math.hypot(x - first.x, y - first.y) < reach &&
    place !== first.place;
  // Quick taps are one series, however many there are: the third follows the second.
  first = isSecond ? { ...first, at } : { at, x, y, place };
  return isSecond;
};
