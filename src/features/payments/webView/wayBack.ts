import { parseAddress } from '../paymentPages';

/** How a payment's page sends the customer back to the app. */
export type WayBack<Answer> = {
  /** Any page can make up an answer: only these hosts, and those beneath them, are believed. */
  hosts: readonly string[];
  /** Nothing for an address that only looks like the way back. */
  read: (address: URL) => Answer | undefined;
};

export function readWayBack<Answer>(text: string, wayBack: WayBack<Answer>): Answer | undefined {
  const address = parseAddress(text);
  if (!address) return undefined;
  const isBelieved = wayBack.hosts.some((host) => `.${address.hostname}`.endsWith(`.${host}`));
  return isBelieved ? wayBack.read(address) : undefined;
}
