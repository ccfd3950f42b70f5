import { Platform, View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';
import { useSuspendInitialFocus } from '../initialFocus';

/**
 * Content that a loading overlay or a dialog may cover. `isInert` hides the content from phones' screen
 * readers, and has no effect in browsers.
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
