import { KORVEL_DOMAIN } from '../paymentPages';

/** Where the hosted Alipay page sends the customer back to. */
const PATH = '/checkout/confirm/alipay';

/** What the payment's processor says on the way back; nothing for any other address. */
export function readAlipayReturn(address: string): Record<string, string> | undefined {
  if (!URL.canParse(address)) return undefined;
  const { hostname, pathname, searchParams } = new URL(address);
  const isOurs = hostname === KORVEL_DOMAIN || hostname.endsWith(`.${KORVEL_DOMAIN}`);
  return isOurs && pathname.startsWith(PATH) ? Object.fromEntries(searchParams) : undefined;
}
