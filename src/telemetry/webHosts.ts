import { settings } from '../base/settings/settings';

/** The affiliate network's host for click links to this shop. */
export const PARTNERIZE_PREFIX = 'https://korvel.affiliate-clicks.example';
/** The host that counts clicks in e-mails and push notifications. */
export const BRAZE_LINK_PREFIX = 'https://click.korvel-news.example';
/** The shop's domain, with https and without "www". The base URL for links without a host. */
export const WEB_ORIGIN = settings.websiteUrl.replace(
  /^https?:\/\/(?:www\.)?([^/]+).*$/,
  'https://$1',
);
