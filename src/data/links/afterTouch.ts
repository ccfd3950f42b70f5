/** Phones send a request beside the app's own work: nothing has to wait. */
export const afterTouch = (): Promise<void> | undefined => undefined;
