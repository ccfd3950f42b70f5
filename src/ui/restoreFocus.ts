/** Nothing to do on phones: they move the focus of their screen readers by themselves. */
export const restoreFocus = (): void => undefined;
export const isKeyboardInUse = (): boolean => false;
