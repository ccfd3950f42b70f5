/** On phones, React Navigation listens to the back button itself. */
export const useBrowserBack = (): void => {};
