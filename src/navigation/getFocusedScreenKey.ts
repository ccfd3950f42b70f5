import { navigationRef } from './navigationRef';

/** Identifies the screen in front. Two screens with the same route name have different keys. */
export const getFocusedScreenKey = (): string | undefined =>
  // `navigationRef.getCurrentRoute()` would log an error while there are no screens.
  navigationRef.current?.getCurrentRoute()?.key;
