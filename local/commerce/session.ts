import type { CommerceState, Customer } from './commerceState';
import { refusal } from './refusal';
import { readSessionToken } from './sessionToken';

/** Tells resolvers which customer has sent the request. */
export type Session = {
  /**
   * The logged-in customer. Refuses the request if there is none, or if `customerId` is another customer's.
   */
  require(customerId?: number): Customer;
  /** The customer with this id, if they are logged in. Used for requests that guests can send, too. */
  find(customerId?: number | null): Customer | undefined;
};

// The app logs in again only if `message` is exactly one of the three in `openSession`.
const lost = (message: string) => refusal('Unauthorized', message);

/** Ends all sessions that have been used, so that the app has to log in again. */
export function endSessions({ usedSessions, endedSessions }: CommerceState): number {
  usedSessions.forEach((token) => endedSessions.add(token));
  return usedSessions.size;
}

export function openSession(state: CommerceState, token: string | null): Session {
  const read = (): Customer => {
    if (!token) throw lost('Forbidden request');
    const claims = readSessionToken(token);
    if (!claims) throw lost('Invalid access token in header');
    const customer = state.customers.find(({ id }) => String(id) === claims.sub);
    const isOver = claims.exp * 1000 <= state.shop.clock.now() || state.endedSessions.has(token);
    state.usedSessions.add(token);
    if (!customer || isOver) throw lost('Session not found');
    return customer;
  };
  const require = (customerId?: number) => {
    const customer = read();
    if (customerId !== undefined && customer.id !== customerId) throw lost('Forbidden request');
    return customer;
  };
  return {
    require,
    find: (customerId) => {
      if (!customerId) return undefined;
      try {
        return require(customerId);
      } catch {
        return undefined;
      }
    },
  };
}
