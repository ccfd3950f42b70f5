import { defaultFeatureFlags } from '../../../base/settings/featureFlagTable';
import { settings } from '../../../base/settings/settings';
import { parseUrl } from '../paymentPages';

const hostName = /^[a-z\d]([a-z\d-]*[a-z\d])?(\.[a-z\d]([a-z\d-]*[a-z\d])?)+$/i;

/**
 * The server of HPCI, which hosts the card fields. If the flag `pciHostname` is no plain host name, the
 * default is used.
 */
export const toHostUrl = (pciHostname: string): string =>
  `https://${hostName.test(pciHostname) ? pciHostname : defaultFeatureFlags.pciHostname}`;

export const originOf = (address: string): string | undefined => parseUrl(address)?.origin;

/** Whether the page with the card fields may open a URL. Only the website and HPCI are allowed. */
export function isCardPageUrl(address: string, host: string): boolean {
  const origin = originOf(address);
  return origin !== undefined && [originOf(settings.websiteUrl), originOf(host)].includes(origin);
}
