import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { createStyles } from '../../../ui/createStyles';

/**
 * Room for a form that is longer than a small phone, or than what the keyboard leaves of one. A tap beside
 * its fields and buttons puts the keyboard away.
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
