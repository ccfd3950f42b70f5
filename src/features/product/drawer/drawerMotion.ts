/** How far ahead of the finger the drawer is taken to be on its way, in seconds. */
const FLING = 0.15;

const clamp = (value: number) => {
  'worklet';
  return Math.min(1, Math.max(0, value));
};

/** How far the drawer is open, from 0 to 1, after the finger has moved it. */
export const followFinger = (start: number, translationY: number, way: number): number => {
  'worklet';
  return way > 0 ? clamp(start - translationY / way) : start;
};

/** Where a drawer that is let go comes to rest: open or closed, whichever it is nearer to or thrown at. */
export const settleDrawer = (opened: number, velocityY: number, way: number): 0 | 1 => {
  'worklet';
  return followFinger(opened, velocityY * FLING, way) > 0.5 ? 1 : 0;
};
