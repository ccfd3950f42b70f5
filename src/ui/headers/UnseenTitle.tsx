import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { useEntranceTitle } from '../entrance';

/** Names a screen that shows no title to those who can't see what it is. */
export const UnseenTitle = ({ children }: { children: string }) => (
  <View
    ref={useEntranceTitle()}
    accessible
    accessibilityRole="header"
    accessibilityLabel={children}
    style={styles.point}
  />
);

// Phones leave out what has no size.
const styles = createStyles({ point: { position: 'absolute', width: 1, height: 1 } });
