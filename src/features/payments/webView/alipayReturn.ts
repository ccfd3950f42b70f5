import { KORVEL_DOMAIN, parseAddress } from '../paymentPages';

/** Where the hosted Alipay page sends the customer back to. */
const PATH = '/checkout/confirm/alipay';

/** What the payment's processor says on the way back; nothing for any other address. */
export function readAlipayReturn(address: string): Record<string, string> | undefined {
  const url = parseAddress(address);
  if (!url) return undefined;
  const { hostname, pathname, searchParams } = url;
  const isOurs = hostname === KORVEL_DOMAIN || hostname.endsWith(`.${KORVEL_DOMAIN}`);
  return isOurs && pathname.startsWith(PATH) ? Object.fromEntries(searchParams) : undefined;
}
