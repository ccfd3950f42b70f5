/**
 * Nothing to do on phones: the sheet has a window of its own, which keyboards and screen readers can't leave.
 */
export const useModalFocus = (_isOpen: boolean): void => undefined;
