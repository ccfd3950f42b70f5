/** How far ahead of the finger the drawer is taken to be on its way, in seconds. */
const FLING = 0.15;
/** The share of its way after which the drawer goes on by itself. */
const ENOUGH = 0.15;

const clamp = (value: number) => {
  'worklet';
  return Math.min(1, Math.max(0, value));
};

/** How far the drawer is open, from 0 to 1, after the finger has moved it. */
export const followFinger = (start: number, translationY: number, way: number): number => {
  'worklet';
  return way > 0 ? clamp(start - translationY / way) : start;
};

/** Where a drawer that is let go comes to rest. A short pull is enough: nobody moves a thumb half a screen. */
export const settleDrawer = (
  start: number,
  opened: number,
  velocityY: number,
  way: number,
): 0 | 1 => {
  'worklet';
  const moved = followFinger(opened, velocityY * FLING, way) - start;
  if (Math.abs(moved) > ENOUGH) return moved > 0 ? 1 : 0;
  return start > 0.5 ? 1 : 0;
};
