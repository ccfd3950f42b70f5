import { settings } from '../base/settings/settings';

/** The affiliate network's click host for this shop. */
export const PARTNERIZE_PREFIX = 'https://korvel.affiliate-clicks.example';
/** The host that counts clicks in mails and pushes. */
export const BRAZE_LINK_PREFIX = 'https://click.korvel-news.example';
/** The shop's bare web domain over https: what links without a host are read against. */
export const WEB_ORIGIN = settings.websiteUrl.replace(
  /^https?:\/\/(?:www\.)?([^/]+).*$/,
  'https://$1',
);
