import type { ScrollViewProps, ViewStyle } from 'react-native';

type Snapping = {
  list: Pick<ScrollViewProps, 'snapToInterval' | 'decelerationRate' | 'style'>;
  itemStyle?: ViewStyle;
  /** Reports when a finger takes hold of the list, and when it leaves. */
  watchFinger: (begin: () => void, end: () => void) => Partial<ScrollViewProps>;
};

/** A scroll comes to rest with one item in the middle. */
export const getSnapping = (itemWidth: number): Snapping => ({
  list: { snapToInterval: itemWidth, decelerationRate: 'fast' },
  watchFinger: (begin, end) => ({ onScrollBeginDrag: begin, onScrollEndDrag: end }),
});
