import { type Insets, Platform, View } from 'react-native';

import { createStyles } from './createStyles';

/** How far the touch target extends beyond a small control that has others near it. */
export const HIT_SLOP = 10;

/** Browsers have no `hitSlop`: this invisible child extends the touch target of its parent instead. */
export function WebHitSlop({ slop }: { slop: number | Insets }) {
  if (Platform.OS !== 'web') {
    return null;
  }
  const { top = 0, right = 0, bottom = 0, left = 0 } = typeof slop === 'number' ? all(slop) : slop;
  return (
    <View style={[styles.margin, { top: -top, right: -right, bottom: -bottom, left: -left }]} />
  );
}

const all = (side: number): Insets => ({ top: side, right: side, bottom: side, left: side });

const styles = createStyles({ margin: { position: 'absolute' } });
