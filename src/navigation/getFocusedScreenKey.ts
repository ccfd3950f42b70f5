import { navigationRef } from './navigationRef';

/** Names the screen that the customer looks at; another one of its kind has another name. */
export const getFocusedScreenKey = (): string | undefined =>
  // The reference itself complains while there are no screens.
  navigationRef.current?.getCurrentRoute()?.key;
