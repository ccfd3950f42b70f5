import { SetContextLink } from '@apollo/client/link/context';

import { flagsSettled } from '../../base/settings/flagLoads';

/**
 * New flags replace the commerce client and everything that it has been answered. A view's request
 * waits for flags that are on their way, and so is sent by the new client alone.
 */
export const flagsLink = new SetContextLink(async () => {
  await flagsSettled();
  return {};
});
