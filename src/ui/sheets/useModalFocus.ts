/** Nothing to do on phones: keyboards and screen readers can't leave the sheet, which has its own window. */
export const useModalFocus = (_isOpen: boolean): void => undefined;
