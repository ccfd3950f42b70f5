import { SetContextLink } from '@apollo/client/link/context';

import {
  getAllRemoteConfigFlags,
  refreshRemoteConfig,
} from '../../base/settings/remoteConfigValues';
import { fitsHeader } from './fitsHeader';

/** The headers, each with the Remote Config key that fills it. */
const personalizationHeaders = {
  'x-brand-gender-category': 'isBrandGenderCategoryPersonalizationEnabled',
  'x-home-personalized-enabled': 'isHomePersonalizedEnabled',
  'x-homepage-category-personalization-enabled': 'homepageCategoryPersonalizationEnabled',
};

const PATIENCE = 1000;
/** Once a refresh has taken too long, no request waits before one has answered. */
let isSlow = false;

const refreshInTime = () =>
  new Promise<void>((resolve, reject) => {
    const timer = setTimeout(
      () => {
        isSlow = true;
        reject(new Error('Remote Config takes too long'));
      },
      isSlow ? 0 : PATIENCE,
    );
    const end = () => {
      isSlow = false;
      clearTimeout(timer);
    };
    refreshRemoteConfig()
      .finally(end)
      .then(() => resolve(), reject);
  });

async function readHeaders(): Promise<Record<string, string>> {
  await refreshInTime();
  const flags = getAllRemoteConfigFlags();
  return Object.fromEntries(
    Object.entries(personalizationHeaders).map(([header, key]) => {
      const value = flags[key] ?? '';
      const text = typeof value === 'object' ? '' : String(value);
      return [header, text && fitsHeader(text) ? text : 'false'];
    }),
  );
}

/** Without an answer from Remote Config the server decides by itself: no header is not "false". */
export const personalizationHeadersLink = new SetContextLink(async ({ headers }) => {
  try {
    return { headers: { ...headers, ...(await readHeaders()) } };
  } catch {
    return { headers };
  }
});
