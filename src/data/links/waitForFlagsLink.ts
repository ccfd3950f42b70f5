import { SetContextLink } from '@apollo/client/link/context';

import { waitForFlags } from '../../base/settings/flagLoads';

/**
 * New flags replace the commerce client and its cache. So a request waits until the flags have been loaded,
 * and only the new client sends it.
 */
export const waitForFlagsLink = new SetContextLink(async () => {
  await waitForFlags();
  return {};
});
