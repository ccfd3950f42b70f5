import { withoutEffects, type Step as StepOf } from '../../../base/machine';
import type { CartFragment } from '../../../data/commerce/generated';

/** The variables of every request for the bag. */
export type CartFacts = {
  /** Identifies the bag; empty if there is none yet. */
  token: string;
  /** 0 for a guest. */
  customerId: number;
  country: string;
  languageCode: string;
};

type CartRecord = {
  /** Undefined until the stored values have been read. */
  facts: CartFacts | undefined;
  /** The token of the current bag. It may be newer than the stored one in `facts`. */
  token: string;
  /** The bag from the shop's last response. A failed request doesn't clear it. */
  cart: CartFragment | undefined;
  /** The customer for whom the bag was last fetched; 0 for a guest. */
  customerId: number;
  /** The number of the newest request. Responses to earlier ones are ignored. */
  newest: number;
  isFetching: boolean;
  /** Why the newest request failed. */
  error: unknown;
  /** How many removals and undos are still waiting for a response. */
  changesUnderWay: number;
  /** Pieces that the shop has removed, until the customer has dismissed the toast about them. */
  sanitizedItems: readonly string[] | undefined;
  /** Removed pieces that the next response will add to `sanitizedItems`. */
  lateItems: readonly string[];
};

export type CartEvent =
  | { type: 'factsChanged'; facts: CartFacts }
  | { type: 'refreshed' }
  | { type: 'answered'; request: number; cart: CartFragment }
  | { type: 'failed'; request: number; error: unknown }
  /** The response to a mutation of the bag. */
  | { type: 'changed'; cart: CartFragment }
  | { type: 'changeStarted' }
  | { type: 'changeEnded' }
  /** The bag was ordered, or may have been. */
  | { type: 'ordered' }
  | { type: 'sanitized'; items: readonly string[] | undefined };

export type CartEffect =
  | { type: 'ask'; request: number; facts: CartFacts }
  | {
      type: 'storeToken';
      token: string | null;
      /** If set, only this stored token is replaced. */
      replaces?: string;
    }
  /** Adds the pieces of a temporary bag to the customer's real one. */
  | { type: 'addToRealBag'; skus: string[] };

type Step = StepOf<CartRecord, CartEffect>;
type EventOf<Type extends CartEvent['type']> = Extract<CartEvent, { type: Type }>;

export const noCart: CartRecord = {
  facts: undefined,
  token: '',
  cart: undefined,
  customerId: 0,
  newest: 0,
  isFetching: false,
  error: undefined,
  changesUnderWay: 0,
  sanitizedItems: undefined,
  lateItems: [],
};

/** Returns the next state and the effects of an event. */
export function stepCart(state: CartRecord, event: CartEvent): Step {
  switch (event.type) {
    case 'factsChanged':
      return handleFacts(state, event.facts);
    case 'refreshed':
      return ask(state);
    case 'answered':
      return handleAnswer(state, event);
    case 'failed':
      return event.request === state.newest
        ? withoutEffects({ ...state, isFetching: false, error: event.error })
        : withoutEffects(state);
    case 'changed':
      return handleChange(state, event);
    case 'changeStarted':
      return withoutEffects({ ...state, changesUnderWay: state.changesUnderWay + 1 });
    case 'changeEnded':
      return withoutEffects({ ...state, changesUnderWay: Math.max(0, state.changesUnderWay - 1) });
    case 'ordered': {
      const { state: next, effects } = ask({ ...state, token: '', cart: undefined });
      return { state: next, effects: [{ type: 'storeToken', token: null }, ...effects] };
    }
    case 'sanitized':
      return withoutEffects({ ...state, sanitizedItems: event.items });
  }
}

function ask(state: CartRecord): Step {
  const { facts, token } = state;
  if (!facts) return withoutEffects(state);
  const request = state.newest + 1;
  return {
    state: { ...state, newest: request, isFetching: true },
    effects: [{ type: 'ask', request, facts: { ...facts, token } }],
  };
}

const skusOf = (cart: CartFragment | undefined) =>
  cart?.items.flatMap((item) => (item ? [item.size.sku] : [])) ?? [];

function handleFacts(state: CartRecord, facts: CartFacts): Step {
  const { facts: before } = state;
  // Use the stored token only if it has changed: `state.token` may be newer.
  const token = before?.token === facts.token ? state.token : facts.token;
  const next = {
    ...state,
    facts,
    token,
    // Another token means another bag, so drop the old one at once.
    ...(token !== state.token && {
      cart: undefined,
      customerId: 0,
      changesUnderWay: 0,
      lateItems: [],
    }),
  };
  const isKnown =
    before &&
    token === state.token &&
    before.customerId === facts.customerId &&
    before.country === facts.country &&
    before.languageCode === facts.languageCode;
  if (isKnown) return withoutEffects(next);
  // If the stored token is read late, a guest may have filled a temporary bag: add its pieces to the real
  // bag. For logged-in customers, the shop does this.
  const isLate = token !== '' && next.cart !== state.cart && facts.customerId === 0;
  const skus = isLate ? skusOf(state.cart) : [];
  const { state: asking, effects } = ask(next);
  return {
    state: asking,
    effects: skus.length > 0 ? [...effects, { type: 'addToRealBag', skus }] : effects,
  };
}

function handleAnswer(state: CartRecord, { request, cart }: EventOf<'answered'>): Step {
  if (request !== state.newest) {
    return withoutEffects(cart.token === state.token ? keepForLater(state, cart) : state);
  }
  const next = {
    ...hold(state, cart),
    token: cart.token,
    customerId: state.facts?.customerId ?? 0,
    isFetching: false,
    error: undefined,
  };
  return cart.token === state.token
    ? withoutEffects(next)
    : {
        state: next,
        effects: [{ type: 'storeToken', token: cart.token, replaces: state.token }],
      };
}

function handleChange(state: CartRecord, { cart }: EventOf<'changed'>): Step {
  if (cart.token !== state.token) return withoutEffects(state);
  const { cart: held } = state;
  // The response to a later mutation has arrived first, and already contains this change.
  if (held && Date.parse(cart.dateUpdated) < Date.parse(held.dateUpdated)) {
    return withoutEffects(keepForLater(state, cart));
  }
  const next = hold(state, cart);
  // A request that is still running may return the bag without this change, so the bag is fetched again.
  return state.isFetching
    ? ask({ ...next, sanitizedItems: state.sanitizedItems, lateItems: next.sanitizedItems ?? [] })
    : withoutEffects(next);
}

/** Keeps the removed pieces of an ignored response: the shop reports them only once. */
const keepForLater = (state: CartRecord, { sanitizedItems }: CartFragment): CartRecord =>
  sanitizedItems?.length ? { ...state, lateItems: [...state.lateItems, ...sanitizedItems] } : state;

function hold(state: CartRecord, cart: CartFragment): CartRecord {
  const items = [...state.lateItems, ...(cart.sanitizedItems ?? [])];
  return { ...state, cart, sanitizedItems: items.length > 0 ? items : undefined, lateItems: [] };
}
