import { styleVariables } from '../../ui/styleVariables';

const { $unit } = styleVariables;

/**
 * The direction changes only if two scroll events are this far apart, because a resting finger moves a
 * little, too.
 */
const DIRECTION_STEP = $unit * 5;
const DEPARTMENTS_HIDE_AT = $unit * 20;

type ListingScroll = {
  /** The last scroll offset that was beyond the first screen. */
  deepOffset: number;
  isUp: boolean;
  showsHeader: boolean;
  showsDepartments: boolean;
};

export const listingAtTop: ListingScroll = {
  deepOffset: 0,
  isUp: false,
  showsHeader: true,
  showsDepartments: true,
};

/** Decides which parts of the header are visible at `offset`. Runs on the UI thread, for every frame. */
export const followScroll = (
  { deepOffset, isUp }: ListingScroll,
  offset: number,
  screenHeight: number,
): ListingScroll => {
  'worklet';
  const showsDepartments = offset < DEPARTMENTS_HIDE_AT;
  if (offset < screenHeight) {
    return { deepOffset, isUp, showsHeader: true, showsDepartments };
  }
  const distance = offset - deepOffset;
  const isNowUp = distance < -DIRECTION_STEP || (isUp && distance <= DIRECTION_STEP);
  return { deepOffset: offset, isUp: isNowUp, showsHeader: isNowUp, showsDepartments };
};
