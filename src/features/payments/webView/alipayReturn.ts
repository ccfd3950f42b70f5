import { KORVEL_DOMAIN } from '../paymentPages';
import { parseReturnUrl, type ReturnUrlMatcher } from './returnUrl';

const PATH = '/checkout/confirm/alipay';

/** The URL to which the hosted Alipay page sends the customer back, with the payment processor's answer. */
export const alipayReturnUrl: ReturnUrlMatcher<Record<string, string>> = {
  hosts: [KORVEL_DOMAIN],
  hasSubdomains: true,
  read: ({ pathname, searchParams }) =>
    pathname.startsWith(PATH) ? Object.fromEntries(searchParams) : undefined,
};

export const readAlipayReturn = (address: string) => parseReturnUrl(address, alipayReturnUrl);
