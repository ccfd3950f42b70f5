import { Extrapolation, interpolate } from 'react-native-reanimated';

// These functions run on the UI thread whenever the content scrolls. `barHeight` is the height of the header
// bar, and `topHeight` includes the phone's status bar above it.

/** The small title fades in while the large one disappears. */
export const smallTitleOpacity = (offset: number, topHeight: number): number => {
  'worklet';
  return interpolate(offset, [0, topHeight], [0, 1], Extrapolation.CLAMP);
};

/** The large title slides behind the header bar; only its divider line stays visible. */
export const topContentTranslateY = (
  offset: number,
  topHeight: number,
  barHeight: number,
): number => {
  'worklet';
  return interpolate(offset, [-100, 0, topHeight], [0, -1, -(barHeight - 1)], Extrapolation.CLAMP);
};

/** A list below the header moves up together with the large title. */
export const listTranslateY = (offset: number, topHeight: number, barHeight: number): number => {
  'worklet';
  return interpolate(offset, [0, topHeight], [-1, -(barHeight - 1)], Extrapolation.CLAMP);
};
