import type { getSnapping as forPhones } from './snapping';

// React Native's types don't include CSS scroll snapping.
const listStyle = { scrollSnapType: 'x mandatory' } as object;
const itemStyle = { scrollSnapAlign: 'center' } as object;

/** Browsers report touches instead of drags. */
export const getSnapping: typeof forPhones = () => ({
  list: { style: listStyle },
  itemStyle,
  watchFinger: (begin, end) => ({ onTouchStart: begin, onTouchEnd: end, onTouchCancel: end }),
});
