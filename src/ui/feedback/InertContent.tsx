import { Platform, View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';
import { useSuspendInitialFocus } from '../initialFocus';

/**
 * Content that a loading overlay or a dialog may cover. While `isInert`, phones' screen readers can neither
 * read nor press it. In browsers, `isInert` changes nothing, and a focused element inside keeps the focus.
 */
export function InertContent({ isInert, style, ...viewProps }: ViewProps & { isInert: boolean }) {
  useSuspendInitialFocus(isInert);
  return (
    <View
      // Without this, a focused field would lose its keyboard when `aria-hidden` changes.
      collapsable={false}
      aria-hidden={Platform.OS === 'web' ? undefined : isInert}
      {...viewProps}
      style={[styles.fill, style]}
    />
  );
}

const styles = createStyles({ fill: { flex: 1 } });
