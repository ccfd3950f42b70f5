import { settings } from '../../../base/settings/settings';
import { KORVEL_DOMAIN, parseAddress } from '../paymentPages';

const RETURN_PATH = '/checkout/paywithpaypal';

const returnHosts = [
  new URL(settings.websiteUrl).host,
  ...(settings.buildType === 'dev' ? [`qa.${KORVEL_DOMAIN}`] : []),
];

/** What the shop has said about a payment that it began. */
type PayPalPayment = { ppxToken?: string | null; orderUuid?: string | null };

export type PayPalQuery = { success: boolean; token: string; uuid: string; PayerID?: string };

/** Reads the address to which PayPal sends the customer back; any other gives nothing. */
export function getPayPalQuery(address: string, payment: PayPalPayment): PayPalQuery | undefined {
  const url = parseAddress(address);
  if (!url) return undefined;
  const { host, pathname, searchParams } = url;
  if (!returnHosts.includes(host) || pathname !== RETURN_PATH) return undefined;

  const token = payment.ppxToken || searchParams.get('token');
  const uuid = payment.orderUuid || searchParams.get('uuid');
  if (!token || !uuid) return undefined;
  return {
    success: searchParams.get('success') === 'true',
    token,
    uuid,
    PayerID: searchParams.get('PayerID') || undefined,
  };
}
