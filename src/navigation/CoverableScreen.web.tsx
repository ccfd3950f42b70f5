import { useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { isAnyCovered, isCovered, registerScreen } from './coveredScreens.web';

const elementOf = ({ current }: RefObject<unknown>) =>
  current instanceof HTMLElement ? current : undefined;

/**
 * Focuses the element that last had the focus in this screen, or else the screen itself. Waits for the next
 * frame, because focusing forces a layout. If a sheet is open, tries again when the sheet closes.
 */
const enter = (screen: HTMLElement, last: HTMLElement | undefined) => {
  const focus = () => {
    for (const element of [last, screen]) {
      if (!screen.contains(document.activeElement)) element?.focus({ preventScroll: true });
    }
  };
  let timer: ReturnType<typeof setTimeout>;
  const frame = requestAnimationFrame(() => {
    timer = setTimeout(focus);
  });
  const sheet = new MutationObserver(focus);
  const page = document.getElementById('root');
  if (page?.inert) sheet.observe(page, { attributeFilter: ['inert'] });
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    sheet.disconnect();
  };
};

/** Scrolls the page if a bar covers the element that has just got the keyboard's focus. */
const bringFromUnderBars = (element: HTMLElement) => {
  // Only for the keyboard: after a touch, measuring would delay the next frame.
  if (!element.matches(':focus-visible')) return;
  const { left, top, width, height } = element.getBoundingClientRect();
  const middle = top + height / 2;
  const seen = document.elementFromPoint(left + width / 2, middle);
  if (!seen || element.contains(seen)) return;
  let page = element.parentElement;
  while (
    page &&
    !(/auto|scroll/.test(getComputedStyle(page).overflowY) && page.scrollHeight > page.clientHeight)
  ) {
    page = page.parentElement;
  }
  if (page) page.scrollTop += middle - page.getBoundingClientRect().top - page.clientHeight / 2;
};

/**
 * A screen that can't be reached while another one covers it. It gets the focus when it opens, and again when
 * the customer comes back.
 */
export const CoverableScreen = ({ children }: { children: ReactNode }) => {
  const isFocused = useIsFocused();
  const { key } = useRoute();
  const isInFront = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  const view = useRef<View>(null);
  const last = useRef<EventTarget>(null);

  useEffect(() => {
    const screen = elementOf(view);
    const remember = ({ target }: FocusEvent) => {
      // Ignores the focus of elements in a covered screen, which may still be visible.
      if (screen && isCovered(screen)) return;
      last.current = target;
      if (target instanceof HTMLElement) bringFromUnderBars(target);
    };
    screen?.addEventListener('focusin', remember);
    return () => screen?.removeEventListener('focusin', remember);
  }, []);

  useLayoutEffect(() => {
    const screen = elementOf(view);
    return screen && registerScreen(screen, isInFront);
  }, [isInFront]);

  useEffect(() => {
    const screen = elementOf(view);
    // At the start of the app, the focus stays at the top of the page.
    const isWanted = isFocused && (last.current || isAnyCovered());
    return screen && isWanted ? enter(screen, elementOf(last)) : undefined;
  }, [isFocused]);

  return (
    <View ref={view} tabIndex={-1} style={styles.screen}>
      {children}
    </View>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    backgroundColor: '$backgroundColorDefault',
    // Otherwise, browsers restyle the whole screen when React Navigation changes `pointer-events` around it.
    pointerEvents: 'auto',
    // Hides the focus ring around the screen. With the default style, `auto`, browsers may ignore the width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
