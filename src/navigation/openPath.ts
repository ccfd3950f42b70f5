import { getLinking } from './links/linking';
import { openLinkedState } from './links/openLinkedState';
import { navigationRef } from './navigationRef';
import { isCheckoutInRoot } from './openCheckoutStep';

/** Opens a path of the website like a link. Returns false while the app has no screens yet. */
export const openPath = (path: string): boolean => {
  if (!navigationRef.isReady()) return false;
  const { getStateFromPath, config } = getLinking(isCheckoutInRoot());
  const state = getStateFromPath?.(path, config);
  if (state) openLinkedState(state, config);
  return true;
};
