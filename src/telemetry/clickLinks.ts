import { logFailure } from '../base/logs/logFailure';
import { ELogsPhase } from '../base/logs/logNames';
import { toRecord, type UnknownRecord } from '../base/logs/unknownRecord';
import { settings } from '../base/settings/settings';
import { monitoring } from '../platform/monitoring';
import { quentaBridge } from '../platform/quentaBridge';
import { putCampainParams, sanitize } from './campaignParams';
import { BRAZE_LINK_PREFIX, PARTNERIZE_PREFIX, WEB_ORIGIN } from './webHosts';

type PartnerizeClickData = UnknownRecord & {
  destination: string;
  destinationFull: string;
  clickref: string;
};

const SCHEME = /^[^/]*:\/\//;
const hostOf = (address: string) => address.replace(SCHEME, '').split(/[/?#]/, 1)[0]?.toLowerCase();
const isOnHost = (link: string, prefix: string) => hostOf(link) === hostOf(prefix);

/** Whether a URL belongs to the shop's website, including its subdomains. */
export const isWebsiteLink = (link: string): boolean =>
  `.${hostOf(link)}`.endsWith(`.${hostOf(WEB_ORIGIN)}`);

/**
 * Whether the link contains a host, not only a path. Without a scheme, a host is recognised by a ".", ":" or
 * "@" before the first slash.
 */
const namesHost = (link: string) =>
  SCHEME.test(link) ? hostOf(link) !== '' : /^[^/]*[.:@]/.test(link);

export const isPartnerizeLinkOrPath = (link: string) =>
  link.includes('/click/') &&
  link.includes('camref:') &&
  (!namesHost(link) || isOnHost(link, PARTNERIZE_PREFIX));

function buildPartnerizeFetchUrl(link: string) {
  const address = link.replace(SCHEME, '');
  const path = namesHost(link) ? address.replace(/^[^/]*/, '') : address;
  // Without the slash, the path could become a part of the host's name.
  const rooted = path.startsWith('/') ? path : `/${path}`;
  return PARTNERIZE_PREFIX + rooted.replace('/click/', '/click/type:mobile/mode:json/');
}

async function overwriteCampaign(destination: string, answer: UnknownRecord) {
  try {
    const flags = toRecord(await quentaBridge.getFeatureFlags());
    return flags.isPartnerizeUTMOverwriteEnabled === true
      ? putCampainParams(destination, answer)
      : destination;
  } catch (error) {
    logFailure('getPartnerizeClickData failed', error, { phase: ELogsPhase.AFFILIATE });
    return destination;
  }
}

/** Asks the affiliate network where a click link leads, and which affiliate gets the credit. */
export async function getPartnerizeClickData(link: string): Promise<PartnerizeClickData> {
  const url = buildPartnerizeFetchUrl(link);
  const refuse = (reason: string) =>
    new Error(
      `Not able to fetch Partnerize Click Data (Error ${reason}), with url ${url} from ${link}.`,
    );
  if (namesHost(link) && !isOnHost(link, PARTNERIZE_PREFIX)) throw refuse('0 Foreign host');

  const response = await fetch(url);
  if (response.status !== 200) throw refuse(`${response.status} ${response.statusText}`);
  const answer = toRecord(await response.json());
  const destination = String(answer.destination ?? '');
  return {
    ...answer,
    destination,
    clickref: String(answer.clickref ?? ''),
    destinationFull: await overwriteCampaign(sanitize(destination), answer),
  };
}

export const isBrazeLinkOrPath = (link: string) => isOnHost(link, BRAZE_LINK_PREFIX);

export function generatePrefixedBrazeUrl(link: string): string {
  if (!isBrazeLinkOrPath(link)) throw new Error('Invalid Braze URL');
  return `https://${link.replace(SCHEME, '')}`;
}

async function followOverHttp(address: string, bridgeError: unknown): Promise<string> {
  if (toRecord(bridgeError).code === 'INVALID_URL') throw bridgeError;
  const response = await fetch(address);
  if (response.status !== 200) throw bridgeError;
  return response.url;
}

/** Finds out where a click link of the engagement platform leads. */
export async function getBrazeDeepLink(link: string): Promise<string> {
  const address = generatePrefixedBrazeUrl(link);
  monitoring.startView('Braze', 'Braze');
  try {
    const destination = await quentaBridge
      .getRedirection(address)
      .catch((error: unknown) => followOverHttp(address, error));
    // The link in an old e-mail may lead to itself. The app must not resolve it again and again.
    if (destination === address) throw new Error('The link leads to itself');
    return destination;
  } catch (error) {
    logFailure(`The provided URL by Braze ${address} is not allowed for redirection`, error, {
      level: 'warn',
      phase: ELogsPhase.BRAZE,
    });
    throw new Error(`Error while fetching URL: ${address}`);
  } finally {
    monitoring.stopView('Braze');
  }
}

export const getWebViewLink = (languageCode: string, countryCode: string, path: string) =>
  `${settings.websiteUrl}/${languageCode.toLowerCase()}-${countryCode.toLowerCase()}/${path}`;
