import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { createStyles } from '../../../ui/createStyles';

/**
 * Scrolls a form that is longer than the screen, or than the space above the keyboard. A tap beside its
 * fields and buttons hides the keyboard.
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
