import { getLinking } from './links/linking';
import { openLinkedState } from './links/openLinkedState';
import { navigationRef } from './navigationRef';
import { isCheckoutInRoot } from './openCheckoutStep';

/** Opens a path of the website as a link with it would. Says whether there is an app to open it in yet. */
export const openPath = (path: string): boolean => {
  if (!navigationRef.isReady()) return false;
  const { getStateFromPath, config } = getLinking(isCheckoutInRoot());
  const state = getStateFromPath?.(path, config);
  if (state) openLinkedState(state, config);
  return true;
};
