/** Nothing to do on phones: they move the focus of their screen readers by themselves. */
export const recoverLostFocus = (): void => undefined;
export const isNavigatingByKeyboard = (): boolean => false;
