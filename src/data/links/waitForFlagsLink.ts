import { SetContextLink } from '@apollo/client/link/context';

import { waitForFlags } from '../../base/settings/flagLoads';

/**
 * New flags replace the commerce client and its cache. So requests wait about a second at most for flags that
 * are loading, and a screen's query is sent only by the new client.
 */
export const waitForFlagsLink = new SetContextLink(async () => {
  await waitForFlags();
  return {};
});
