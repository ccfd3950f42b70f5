import { Platform, View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';
import { useSuspendInitialFocus } from '../initialFocus';

/**
 * Content that a loading overlay or a dialog may cover. While `isInert`, phones' screen readers can neither
 * read nor press it. In browsers, a focused element inside keeps the focus.
 */
export function InertContent({ isInert, style, ...viewProps }: ViewProps & { isInert: boolean }) {
  useSuspendInitialFocus(isInert);
  return (
    <View
      // Otherwise React Native flattens this view until it is hidden, and then has to move its children: a
      // focused field would lose its keyboard.
      collapsable={false}
      aria-hidden={Platform.OS === 'web' ? undefined : isInert}
      {...viewProps}
      style={[styles.fill, style]}
    />
  );
}

const styles = createStyles({ fill: { flex: 1 } });
