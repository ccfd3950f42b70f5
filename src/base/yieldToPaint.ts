/** On phones the frame that answers a touch waits neither for requests nor for reports. */
export const yieldToPaint = (): Promise<void> | undefined => undefined;
