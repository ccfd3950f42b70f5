import { SetContextLink } from '@apollo/client/link/context';

import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { readStoredKeyWithTimeout } from '../../base/storage/storedState';
import { isValidHeaderValue } from './isValidHeaderValue';

let knownTags: readonly string[] | null = null;

/** Tells the server which private sales the customer may see, because prices depend on them. */
export const privateSalesTagsLink = new SetContextLink(async ({ headers }) => {
  const tags = await readStoredKeyWithTimeout(ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS);
  if (tags !== undefined) knownTags = tags && tags.filter(isValidHeaderValue);
  return {
    headers: {
      ...headers,
      ...(knownTags?.length && { salesEligibilityTags: knownTags.join(',') }),
    },
  };
});
