import { settings } from '../../base/settings/settings';

/** The website's domain without "www". */
export const KORVEL_DOMAIN = new URL(settings.websiteUrl).hostname.replace(/^w+\./, '');

export function parseUrl(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}

/**
 * Matches the URLs that a payment page may open: all except those of the website. A redirect to the website
 * ends the payment, and the customer returns to the app.
 */
export const ANY_DOMAIN_BUT_KORVEL = `^https?://(?!w+.${KORVEL_DOMAIN.replaceAll('.', '\\.')}).*$`;

/** The member of the confirmation that holds the payment processor's answer. */
export enum ConfirmOrderAlipayParamsPath {
  Worldpay = 'worldpayParams',
  Stripe = 'stripeParams',
}
