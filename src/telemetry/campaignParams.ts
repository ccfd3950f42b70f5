import { DEEPLINK_SCHEMA } from '../navigation/routes';
import { WEB_ORIGIN } from './webHosts';

const utmNames = ['utm_source', 'utm_medium', 'utm_content', 'utm_term', 'utm_campaign'] as const;

type CampaignParams = Record<(typeof utmNames)[number] | 'gclid' | 'siteID' | 'clickref', string>;

const BROKEN_SCHEME = new RegExp(`^(?:(?:https?|${DEEPLINK_SCHEMA}):/|http://)(?=[^/])`);

/** Replaces "http://" with "https://", and also a web or app scheme that has lost a slash. */
export const sanitize = (link: string) => link.replace(BROKEN_SCHEME, 'https://');

/** The campaign parameters in a link or path; empty texts for those that are missing. */
export function getCampaignParams(link: string): CampaignParams {
  const read = queryOf(link);
  return {
    utm_source: read('utm_source'),
    utm_medium: read('utm_medium'),
    utm_content: read('utm_content'),
    utm_term: read('utm_term'),
    utm_campaign: read('utm_campaign'),
    gclid: read('gclid'),
    siteID: read('siteID'),
    clickref: read('clickref'),
  };
}

function queryOf(link: string): (name: keyof CampaignParams) => string {
  try {
    const { searchParams } = new URL(sanitize(link), WEB_ORIGIN);
    return (name) => searchParams.get(name) ?? '';
  } catch {
    // If the link isn't a valid URL, it names no campaign.
    return () => '';
  }
}

/** Replaces the campaign in a link. Throws if the link isn't an absolute URL. */
export function putCampainParams(link: string, campaign: { readonly [name: string]: unknown }) {
  const address = new URL(sanitize(link));
  for (const name of utmNames) {
    const value = campaign[name];
    if (typeof value === 'string' && value) address.searchParams.set(name, value);
  }
  return address.toString();
}
