import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { cover, hideCovered, isAnyCovered } from './coveredScreens.web';

/** Leads the keyboard to the element that had the focus in a screen, else to the screen itself. */
const enter = (screen: HTMLElement, last?: Element | null) => {
  for (const element of [last, screen]) {
    if (screen.contains(document.activeElement)) return;
    if (element instanceof HTMLElement) element.focus({ preventScroll: true });
  }
};

/** A screen that can't be reached while another covers it. It is given the focus, and gets it back. */
export const CoverableScreen = ({ children }: { children: ReactNode }) => {
  const isInFront = useIsFocused();
  const place = useRef<View>(null);
  const opener = useRef<Element>(null);

  useLayoutEffect(() => {
    const screen: unknown = place.current;
    if (isInFront || !(screen instanceof HTMLElement)) return undefined;
    opener.current = document.activeElement;
    return cover(screen);
  }, [isInFront]);

  useEffect(() => {
    hideCovered();
    const screen: unknown = place.current;
    if (!(screen instanceof HTMLElement)) return undefined;
    if (!isInFront) return () => enter(screen, opener.current);
    // At the start of the app the keyboard begins with the page.
    if (isAnyCovered()) enter(screen);
    return undefined;
  }, [isInFront]);

  return (
    <View ref={place} tabIndex={-1} style={styles.screen}>
      {children}
    </View>
  );
};

// No ring stands around a whole screen.
const styles = createStyles({ screen: { flex: 1, outlineWidth: 0 } });
