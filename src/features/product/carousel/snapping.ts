import type { ScrollViewProps, ViewStyle } from 'react-native';

type Snapping = {
  list: Pick<ScrollViewProps, 'snapToInterval' | 'decelerationRate' | 'style'>;
  itemStyle?: ViewStyle;
  /** Calls `begin` when a finger starts to move the list, and `end` when it lets go. */
  watchFinger: (begin: () => void, end: () => void) => Partial<ScrollViewProps>;
};

/** Makes a scroll stop with an item in the middle. */
export const getSnapping = (itemWidth: number): Snapping => ({
  list: { snapToInterval: itemWidth, decelerationRate: 'fast' },
  watchFinger: (begin, end) => ({ onScrollBeginDrag: begin, onScrollEndDrag: end }),
});
