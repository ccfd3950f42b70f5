import { parseUrl } from '../paymentPages';

/** Recognises the URL with which a payment page sends the customer back to the app. */
export type ReturnUrlMatcher<Answer> = {
  /** Only URLs of these hosts and their subdomains are accepted, because other pages could fake an answer. */
  hosts: readonly string[];
  /** Returns `undefined` if this isn't the return URL. */
  read: (address: URL) => Answer | undefined;
};

export function parseReturnUrl<Answer>(
  text: string,
  returnUrlMatcher: ReturnUrlMatcher<Answer>,
): Answer | undefined {
  const address = parseUrl(text);
  if (!address) return undefined;
  const isBelieved = returnUrlMatcher.hosts.some((host) =>
    `.${address.hostname}`.endsWith(`.${host}`),
  );
  return isBelieved ? returnUrlMatcher.read(address) : undefined;
}
