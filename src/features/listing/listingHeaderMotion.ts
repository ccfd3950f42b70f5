import { styleVariables } from '../../ui/styleVariables';

const { $unit } = styleVariables;

/** Less than this between two scroll events is a resting finger, not a direction. */
const DIRECTION_STEP = $unit * 5;
const DEPARTMENTS_HIDE_AT = $unit * 20;

type ListingScroll = {
  /** The last offset beyond the first screen. */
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

/** What of the listing's header shows after a scroll to `offset`. Runs for every frame on the UI thread. */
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
