import { type ReactNode, type RefObject, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { createStyles } from '../createStyles';
import { ModalScrollView } from '../layout/ModalScrollView';
import { useFollowFocus } from './useFollowFocus';

type FormScrollViewProps = {
  scrollViewRef?: RefObject<ScrollView | null>;
  children: ReactNode;
};

/**
 * Scrolls a form that doesn't fit on the screen or above the keyboard. The focused field stays above the
 * keyboard. A tap outside the fields and buttons hides the keyboard.
 */
export function FormScrollView({ scrollViewRef: givenRef, children }: FormScrollViewProps) {
  const ownRef = useRef<ScrollView>(null);
  const scrollViewRef = givenRef ?? ownRef;
  return (
    <ModalScrollView
      {...useFollowFocus(scrollViewRef)}
      ref={scrollViewRef}
      keyboardShouldPersistTaps="handled"
      style={styles.area}
      contentContainerStyle={styles.content}
    >
      {children}
    </ModalScrollView>
  );
}

const styles = createStyles({ area: { flex: 1 }, content: { flexGrow: 1 } });
