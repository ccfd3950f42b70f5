import type { CommerceState, Customer } from './commerceState';
import { refusal } from './refusal';
import { readSessionToken } from './sessionToken';

/** What a resolver knows of the request. */
export type Session = {
  /** The customer who is logged in; refuses without one, or when another one is asked about. */
  require(customerId?: number): Customer;
  /** The customer when this is a valid session of theirs, for answers that guests get too. */
  find(customerId?: number | null): Customer | undefined;
};

// The app logs in again when it reads exactly one of these three messages.
const lost = (message: string) => refusal('Unauthorized', message);

/** Who is logged in has to log in again. */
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
