import { useEffect } from 'react';

let openSheets = 0;

/** Whether the focus is in the uppermost sheet now. */
const focusUppermostSheet = (): boolean => {
  const sheet = [...document.querySelectorAll<HTMLElement>('[aria-modal="true"]')].at(-1);
  if (sheet && !sheet.contains(document.activeElement)) {
    sheet.tabIndex = -1;
    sheet.focus({ preventScroll: true });
  }
  return Boolean(sheet?.contains(document.activeElement));
};

/** Text inputs keep their key presses to themselves; Escape is to close the sheet from there, too. */
const passOnEscape = (event: KeyboardEvent) => {
  if (event.key === 'Escape' && event.target instanceof HTMLInputElement) {
    window.dispatchEvent(new KeyboardEvent('keydown', event));
  }
};

/** While a sheet covers it, the page can be neither focused nor read out. The focus goes into the sheet and back. */
export const useModalFocus = (isOpen: boolean): void => {
  useEffect(() => {
    const page = document.getElementById('root');
    if (!isOpen || !page) {
      return undefined;
    }
    const opener = document.activeElement;
    openSheets += 1;
    page.inert = true;
    // The sheet can't be focused before it has begun to show, which takes a slow phone a while.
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
