import { Extrapolation, interpolate } from 'react-native-reanimated';

// These rules run on the UI thread for every offset that the content is scrolled by. `barHeight` is
// the header bar alone, `topHeight` the bar with the phone's status bar above it.

/** The small title fades in until the large one has gone. */
export const smallTitleOpacity = (offset: number, topHeight: number): number => {
  'worklet';
  return interpolate(offset, [0, topHeight], [0, 1], Extrapolation.CLAMP);
};

/** The large title slides behind the bar, but for its divider line. */
export const topContentTranslateY = (
  offset: number,
  topHeight: number,
  barHeight: number,
): number => {
  'worklet';
  return interpolate(offset, [-100, 0, topHeight], [0, -1, -(barHeight - 1)], Extrapolation.CLAMP);
};

/** A list beside the header follows the large title. */
export const listTranslateY = (offset: number, topHeight: number, barHeight: number): number => {
  'worklet';
  return interpolate(offset, [0, topHeight], [-1, -(barHeight - 1)], Extrapolation.CLAMP);
};
