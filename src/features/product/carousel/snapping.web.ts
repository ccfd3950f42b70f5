import type { getSnapping as forPhones } from './snapping';

// React Native's types don't know the browser's own snapping.
const listStyle = { scrollSnapType: 'x mandatory' } as object;
const itemStyle = { scrollSnapAlign: 'center' } as object;

/** Browsers report fingers, not drags. */
export const getSnapping: typeof forPhones = () => ({
  list: { style: listStyle },
  itemStyle,
  watchFinger: (begin, end) => ({ onTouchStart: begin, onTouchEnd: end, onTouchCancel: end }),
});
