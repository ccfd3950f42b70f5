import { useEffect } from 'react';

let openSheets = 0;

/** Focuses the uppermost sheet, and returns whether it has the focus now. */
const focusUppermostSheet = (): boolean => {
  const sheet = [...document.querySelectorAll<HTMLElement>('[aria-modal="true"]')].at(-1);
  if (sheet && !sheet.contains(document.activeElement)) {
    sheet.tabIndex = -1;
    sheet.focus({ preventScroll: true });
  }
  return Boolean(sheet?.contains(document.activeElement));
};

/** Makes Escape close the sheet from text inputs, too: React Native Web stops their key events. */
const passOnEscape = (event: KeyboardEvent) => {
  if (event.key === 'Escape' && event.target instanceof HTMLInputElement) {
    window.dispatchEvent(new KeyboardEvent('keydown', event));
  }
};

/**
 * While a sheet is open, `inert` keeps the focus and screen readers out of the page behind it. The focus
 * moves into the sheet, and back when the sheet closes.
 */
export const useModalFocus = (isOpen: boolean): void => {
  useEffect(() => {
    const page = document.getElementById('root');
    if (!isOpen || !page) {
      return undefined;
    }
    const opener = document.activeElement;
    openSheets += 1;
    page.inert = true;
    // The sheet can't be focused before it is visible, which takes a moment on a slow phone.
    const timer = setInterval(() => {
      if (focusUppermostSheet()) clearInterval(timer);
    }, 100);
    document.addEventListener('keydown', passOnEscape, true);
    return () => {
      clearInterval(timer);
      openSheets -= 1;
      if (openSheets === 0) document.removeEventListener('keydown', passOnEscape, true);
      page.inert = openSheets > 0;
      if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [isOpen]);
};
