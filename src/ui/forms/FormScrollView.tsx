import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { createStyles } from '../../../ui/createStyles';

/**
 * Scrolls a form that doesn't fit on the screen or above the keyboard. A tap outside its fields and buttons
 * hides the keyboard.
 */
export const FormScrollView = ({ children }: { children: ReactNode }) => (
  <ScrollView
    automaticallyAdjustKeyboardInsets
    keyboardShouldPersistTaps="handled"
    style={styles.area}
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
);

const styles = createStyles({ area: { flex: 1 }, content: { flexGrow: 1 } });
