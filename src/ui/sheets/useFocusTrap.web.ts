import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

/** Whether another sheet or screen covers this sheet, and handles the focus and the keys instead. */
const isCovered = (sheet: HTMLElement) =>
  document.getElementById('root')?.inert === true || Boolean(sheet.closest('[aria-hidden="true"]'));

/**
 * Keeps the keyboard focus inside a sheet that covers only its parent, and closes the sheet on Escape.
 * Content beside the sheet can still be clicked.
 */
export const useFocusTrap = (
  sheet: RefObject<View | null>,
  isOpen: boolean,
  close: () => void,
): void => {
  const dismiss = useEffectEvent(close);

  useEffect(() => {
    const node: unknown = sheet.current;
    if (!isOpen || !(node instanceof HTMLElement)) return undefined;
    const opener = document.activeElement;
    const enter = () => node.focus({ preventScroll: true });
    const listening = new AbortController();
    const { signal } = listening;
    document.addEventListener(
      'focusin',
      ({ target }) => {
        if (target instanceof Node && !node.contains(target) && !isCovered(node)) enter();
      },
      { signal },
    );
    window.addEventListener(
      'keydown',
      ({ key }) => {
        if (key === 'Escape' && !isCovered(node)) dismiss();
      },
      { signal },
    );
    enter();
    return () => {
      listening.abort();
      if (
        opener instanceof HTMLElement &&
        (node.contains(document.activeElement) || document.activeElement === document.body)
      ) {
        opener.focus({ preventScroll: true });
      }
    };
  }, [isOpen, sheet]);
};
