/**
 * The gallery has no end: after the last picture, the first one follows again. A position counts pictures
 * from the first one. It may be negative or larger than `count`, and 0.5 is halfway to the second picture.
 */

/** The share of a picture's height that must be dragged to reach the next picture. */
const NEXT_IMAGE_RATIO = 0.1;
/** In points per second. Above this speed, a drag of any length reaches the next picture. */
const SWIPE_VELOCITY = 3000;

/** The index of the picture at `position`, which must be a whole number. */
export const toIndex = (position: number, count: number): number => {
  'worklet';
  return ((position % count) + count) % count;
};

/**
 * The distance from `position` to a picture, counted in pictures, by the shorter way round. Negative if the
 * picture is above `position`.
 */
export const getOffset = (index: number, position: number, count: number): number => {
  'worklet';
  const behind = toIndex(index - position, count);
  return behind > count / 2 ? behind - count : behind;
};

/**
 * 1 for the picture at `position`, 0 for a picture that is one place away or further, and a fraction in
 * between.
 */
export const getNearness = (index: number, position: number, count: number): number => {
  'worklet';
  return Math.max(0, 1 - Math.abs(getOffset(index, position, count)));
};

/** Whether a drag ends at the next picture (1), at the previous one (-1) or where it began (0). */
export const findStep = (scrolledShare: number, velocityY: number): 1 | 0 | -1 => {
  'worklet';
  if (scrolledShare > NEXT_IMAGE_RATIO || velocityY < -SWIPE_VELOCITY) return 1;
  return -scrolledShare > NEXT_IMAGE_RATIO || velocityY > SWIPE_VELOCITY ? -1 : 0;
};
