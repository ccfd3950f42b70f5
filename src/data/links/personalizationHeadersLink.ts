import { SetContextLink } from '@apollo/client/link/context';

import { createFailFastTimeout } from '../../base/createFailFastTimeout';
import {
  getAllRemoteConfigFlags,
  refreshRemoteConfig,
} from '../../base/settings/remoteConfigValues';
import { isValidHeaderValue } from './isValidHeaderValue';

/** Maps each header to the Remote Config key that holds its value. */
const personalizationHeaders = {
  'x-brand-gender-category': 'isBrandGenderCategoryPersonalizationEnabled',
  'x-home-personalized-enabled': 'isHomePersonalizedEnabled',
  'x-homepage-category-personalization-enabled': 'homepageCategoryPersonalizationEnabled',
};

const failFast = createFailFastTimeout('Remote Config');

async function readHeaders(): Promise<Record<string, string>> {
  await failFast(refreshRemoteConfig());
  const flags = getAllRemoteConfigFlags();
  return Object.fromEntries(
    Object.entries(personalizationHeaders).map(([header, key]) => {
      const value = flags[key] ?? '';
      const text = typeof value === 'object' ? '' : String(value);
      return [header, text && isValidHeaderValue(text) ? text : 'false'];
    }),
  );
}

/**
 * If Remote Config doesn't answer, the headers are left out, so that the server decides. Sending "false"
 * would switch the personalisation off.
 */
export const personalizationHeadersLink = new SetContextLink(async ({ headers }) => {
  try {
    return { headers: { ...headers, ...(await readHeaders()) } };
  } catch {
    return { headers };
  }
});
