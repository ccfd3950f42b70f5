import { Platform, View, type ViewProps } from 'react-native';

import { createStyles } from '../createStyles';
import { useSuspendInitialFocus } from '../initialFocus';

/**
 * What a loading sign or a question comes to lie over: screen readers of phones would go on reading and pressing
 * it. Browsers leave the focus in it, for when that has gone.
 */
export function InertContent({ isInert, style, ...viewProps }: ViewProps & { isInert: boolean }) {
  useSuspendInitialFocus(isInert);
  return (
    <View
      // Phones leave out a view that only holds others, and would move all of them once it is hidden: a field
      // loses its keyboard then.
      collapsable={false}
      aria-hidden={Platform.OS === 'web' ? undefined : isInert}
      {...viewProps}
      style={[styles.fill, style]}
    />
  );
}

const styles = createStyles({ fill: { flex: 1 } });
