import { defaultFeatureFlags } from '../../../base/settings/featureFlagTable';
import { settings } from '../../../base/settings/settings';
import { parseUrl } from '../paymentPages';

const hostName = /^[a-z\d]([a-z\d-]*[a-z\d])?(\.[a-z\d]([a-z\d-]*[a-z\d])?)+$/i;

/** Where cards are typed. A setting that could lead elsewhere than to a host is left aside. */
export const toHostUrl = (pciHostname: string): string =>
  `https://${hostName.test(pciHostname) ? pciHostname : defaultFeatureFlags.pciHostname}`;

export const originOf = (address: string): string | undefined => parseUrl(address)?.origin;

/** The page belongs to the web shop and holds a frame of the host. It leads nowhere else. */
export function isCardPageUrl(address: string, host: string): boolean {
  const origin = originOf(address);
  return origin !== undefined && [originOf(settings.websiteUrl), originOf(host)].includes(origin);
}
