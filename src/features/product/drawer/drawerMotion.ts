/** In seconds. A released drawer is treated as if the finger had moved on for this time. */
const FLING = 0.15;
/** If a drag moves the drawer by more than this part of its way, the drawer opens or closes completely. */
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

/** Whether a released drawer closes (0) or opens (1). A short pull is enough. */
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
