import { settings } from '../../base/settings/settings';

/** The website's domain, without a host's name before it. */
export const KORVEL_DOMAIN = new URL(settings.websiteUrl).hostname.replace(/^w+\./, '');

/** Nothing for a text that is no address. */
export function parseUrl(text: string): URL | undefined {
  try {
    return new URL(text);
  } catch {
    return undefined;
  }
}

/**
 * Addresses that a payment page may lead to. The website's own are left out: a customer who is sent
 * back there has paid or given up, and comes back to the app instead.
 */
export const ANY_DOMAIN_BUT_KORVEL = `^https?://(?!w+.${KORVEL_DOMAIN.replaceAll('.', '\\.')}).*$`;

/** Which member of the confirmation carries what the payment's processor has said. */
export enum ConfirmOrderAlipayParamsPath {
  Worldpay = 'worldpayParams',
  Stripe = 'stripeParams',
}
