import { useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../ui/createStyles';
import { isAnyCovered, isCovered, registerScreen } from './coveredScreens.web';

const elementOf = ({ current }: RefObject<unknown>) =>
  current instanceof HTMLElement ? current : undefined;

/**
 * Leads the keyboard to what had the focus in a screen, else to the screen itself. The frame that answers
 * the press comes first, because the page is laid out for it; a sheet that has opened the screen keeps the
 * page from the keyboard until it has closed.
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

/** A bar that lies over a page hides what the keyboard has come to, unless the page scrolls on. */
const bringFromUnderBars = (element: HTMLElement) => {
  // A finger's touch must not wait for the layout.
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

/** A screen that can't be reached while another covers it. It is given the focus, and gets it back. */
export const CoverableScreen = ({ children }: { children: ReactNode }) => {
  const isFocused = useIsFocused();
  const { key } = useRoute();
  const isFirst = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  const view = useRef<View>(null);
  const last = useRef<EventTarget>(null);

  useEffect(() => {
    const screen = elementOf(view);
    const remember = ({ target }: FocusEvent) => {
      // It is still within reach while the next screen has nothing to show.
      if (screen && isCovered(screen)) return;
      last.current = target;
      if (target instanceof HTMLElement) bringFromUnderBars(target);
    };
    screen?.addEventListener('focusin', remember);
    return () => screen?.removeEventListener('focusin', remember);
  }, []);

  useLayoutEffect(() => {
    const screen = elementOf(view);
    return screen && registerScreen(screen, isFirst);
  }, [isFirst]);

  useEffect(() => {
    const screen = elementOf(view);
    // At the start of the app the keyboard begins with the page.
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
    // Else the browser goes through all that a screen holds when another one comes to lie over it.
    pointerEvents: 'auto',
    // No ring around a whole screen. Some browsers paint their own one in any width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
