import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { useInitialFocusTitle } from '../initialFocus';

/** Names a screen that shows no title to those who can't see what it is. */
export const VisuallyHiddenTitle = ({ children }: { children: string }) => (
  <View
    ref={useInitialFocusTitle()}
    accessible
    accessibilityRole="header"
    accessibilityLabel={children}
    style={styles.point}
  />
);

// Phones leave out what has no size.
const styles = createStyles({ point: { position: 'absolute', width: 1, height: 1 } });
