import type { ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { isDoubleTap } from './doubleTap';

/** Keeps the second half of a double tap from the screen that the first half has opened. */
export const IgnoreDoubleTaps = ({ children }: { children: ReactNode }) => (
  <View
    style={styles.screens}
    onStartShouldSetResponderCapture={({ nativeEvent: { timestamp, pageX, pageY } }) =>
      isDoubleTap({ at: timestamp, x: pageX, y: pageY })
    }
  >
    {children}
  </View>
);

const styles = createStyles({ screens: { flex: 1 } });
