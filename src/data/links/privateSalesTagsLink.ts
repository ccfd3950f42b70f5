import { SetContextLink } from '@apollo/client/link/context';

import { ELocalStorageKey } from '../../state/storageKeys';
import { loadStoredKey } from '../../state/storedState';
import { fitsHeader } from './fitsHeader';

/** Tells the server which private sales the customer may see. */
export const privateSalesTagsLink = new SetContextLink(async ({ headers }) => {
  const stored = await loadStoredKey(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS);
  const tags = stored?.filter(fitsHeader);
  return { headers: { ...headers, ...(tags?.length && { salesEligibilityTags: tags.join(',') }) } };
});
