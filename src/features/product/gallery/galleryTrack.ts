/**
 * The pictures stand in a circle. A position counts pictures from the first one, without end in both
 * directions; half a picture further is half a height scrolled.
 */

/** The share of a picture's height that has to be dragged to reach the next one. */
const NEXT_IMAGE_RATIO = 0.1;
/** Points per second, above which the shortest drag is enough. */
const SWIPE_VELOCITY = 3000;

/** Which picture a whole position shows. */
export const toIndex = (position: number, count: number): number => {
  'worklet';
  return ((position % count) + count) % count;
};

/** How far below the middle of the stage a picture stands, in heights, by the shorter way round. */
export const getOffset = (index: number, position: number, count: number): number => {
  'worklet';
  const behind = toIndex(index - position, count);
  return behind > count / 2 ? behind - count : behind;
};

/** 1 for the picture on show, 0 from the next one on. */
export const getNearness = (index: number, position: number, count: number): number => {
  'worklet';
  return Math.max(0, 1 - Math.abs(getOffset(index, position, count)));
};

/** Where a drag leads when it ends: a picture on, a picture back or nowhere. */
export const findStep = (scrolledShare: number, velocityY: number): 1 | 0 | -1 => {
  'worklet';
  if (scrolledShare > NEXT_IMAGE_RATIO || velocityY < -SWIPE_VELOCITY) return 1;
  return -scrolledShare > NEXT_IMAGE_RATIO || velocityY > SWIPE_VELOCITY ? -1 : 0;
};
