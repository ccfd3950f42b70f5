import { DEEPLINK_SCHEMA } from '../navigation/routes';
import { WEB_ORIGIN } from './webHosts';

const utmNames = ['utm_source', 'utm_medium', 'utm_content', 'utm_term', 'utm_campaign'] as const;

type CampaignParams = Record<(typeof utmNames)[number] | 'gclid' | 'siteID' | 'clickref', string>;

const BROKEN_SCHEME = new RegExp(`^(?:(?:https?|${DEEPLINK_SCHEMA}):/|http://)(?=[^/])`);

/** Repairs a scheme that lost a slash on its way, and asks for https. */
export const sanitize = (link: string) => link.replace(BROKEN_SCHEME, 'https://');

/** The campaign named in a link or path; empty texts where it names none. */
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
    // A link that is no address names no campaign.
    return () => '';
  }
}

/** The link with the given campaign in place of its own. Fails when the link is no absolute address. */
export function putCampainParams(link: string, campaign: { readonly [name: string]: unknown }) {
  const address = new URL(sanitize(link));
  for (const name of utmNames) {
    const value = campaign[name];
    if (typeof value === 'string' && value) address.searchParams.set(name, value);
  }
  return address.toString();
}
