/** Does nothing on phones, where requests and analytics don't delay the next frame. */
export const yieldToPaint = (): Promise<void> | undefined => undefined;
