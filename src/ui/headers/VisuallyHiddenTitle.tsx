import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { useInitialFocusTitle } from '../initialFocus';

/** Tells screen readers the name of a screen that shows no title. */
export const VisuallyHiddenTitle = ({ children }: { children: string }) => (
  <View
    ref={useInitialFocusTitle()}
    accessible
    accessibilityRole="header"
    accessibilityLabel={children}
    style={styles.point}
  />
);

// Phones' screen readers ignore a view without a size.
const styles = createStyles({ point: { position: 'absolute', width: 1, height: 1 } });
