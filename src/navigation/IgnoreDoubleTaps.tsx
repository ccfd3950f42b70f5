import type { ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { isDoubleTap } from './doubleTap';

/** Ignores the second half of a double tap. See `isDoubleTap`. */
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
