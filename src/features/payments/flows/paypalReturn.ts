import { settings } from '../../../base/settings/settings';
import { KORVEL_DOMAIN } from '../paymentPages';
import type { ReturnUrlMatcher } from '../webView/returnUrl';

const RETURN_PATH = '/checkout/paywithpaypal';

const returnHosts = [
  new URL(settings.websiteUrl).host,
  ...(settings.buildType === 'dev' ? [`qa.${KORVEL_DOMAIN}`] : []),
];

/** The shop's data about a started payment. */
type PayPalPayment = { ppxToken?: string | null; orderUuid?: string | null };

type PayPalQuery = { success: boolean; token: string; uuid: string; PayerID?: string };

function getPayPalQuery(
  { pathname, searchParams }: URL,
  payment: PayPalPayment,
): PayPalQuery | undefined {
  const token = payment.ppxToken || searchParams.get('token');
  const uuid = payment.orderUuid || searchParams.get('uuid');
  if (pathname !== RETURN_PATH || !token || !uuid) return undefined;
  return {
    success: searchParams.get('success') === 'true',
    token,
    uuid,
    PayerID: searchParams.get('PayerID') || undefined,
  };
}

/** The URL to which PayPal sends the customer back. */
export const paypalReturnUrl = (payment: PayPalPayment): ReturnUrlMatcher<PayPalQuery> => ({
  hosts: returnHosts,
  read: (address) => getPayPalQuery(address, payment),
});
