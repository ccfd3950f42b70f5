import { parseUrl } from '../paymentPages';

/** How a payment's page sends the customer back to the app. */
export type ReturnUrlMatcher<Answer> = {
  /** Any page can make up an answer: only these hosts, and those beneath them, are believed. */
  hosts: readonly string[];
  /** Nothing for an address that only looks like the way back. */
  read: (address: URL) => Answer | undefined;
};

export function parseReturnUrl<Answer>(
  text: string,
  wayBack: ReturnUrlMatcher<Answer>,
): Answer | undefined {
  const address = parseUrl(text);
  if (!address) return undefined;
  const isBelieved = wayBack.hosts.some((host) => `.${address.hostname}`.endsWith(`.${host}`));
  return isBelieved ? wayBack.read(address) : undefined;
}
