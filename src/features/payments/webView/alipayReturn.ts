import { KORVEL_DOMAIN } from '../paymentPages';
import { parseReturnUrl, type ReturnUrlMatcher } from './returnUrl';

const PATH = '/checkout/confirm/alipay';

/** Where the hosted Alipay page sends the customer back to, with what the payment's processor says. */
export const alipayReturnUrl: ReturnUrlMatcher<Record<string, string>> = {
  hosts: [KORVEL_DOMAIN],
  read: ({ pathname, searchParams }) =>
    pathname.startsWith(PATH) ? Object.fromEntries(searchParams) : undefined,
};

export const readAlipayReturn = (address: string) => parseReturnUrl(address, alipayReturnUrl);
