import { SetContextLink } from '@apollo/client/link/context';

import { waitForFlags } from '../../base/settings/flagLoads';

/**
 * Makes requests wait while flags are loading, about a second at most. New flags can replace the client, and
 * the new client repeats all open queries.
 */
export const waitForFlagsLink = new SetContextLink(async () => {
  await waitForFlags();
  return {};
});
