import { parseUrl } from '../paymentPages';

/** Recognises the URL with which a payment page sends the customer back to the app. */
export type ReturnUrlMatcher<Answer> = {
  /** Only URLs of exactly these hosts are accepted, because other pages could fake an answer. */
  hosts: readonly string[];
  /** Accepts the subdomains of `hosts`, too. */
  hasSubdomains?: true;
  /** Returns `undefined` if this isn't the return URL. */
  read: (address: URL) => Answer | undefined;
};

export function parseReturnUrl<Answer>(
  text: string,
  { hosts, hasSubdomains, read }: ReturnUrlMatcher<Answer>,
): Answer | undefined {
  const address = parseUrl(text);
  if (address?.protocol !== 'https:') return undefined;
  const isBelieved = hosts.some(
    (host) => address.host === host || (hasSubdomains && address.host.endsWith(`.${host}`)),
  );
  return isBelieved ? read(address) : undefined;
}
