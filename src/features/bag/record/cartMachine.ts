import { withoutEffects, type Step as StepOf } from '../../../base/machine';
import type { CartFragment } from '../../../data/commerce/generated';

/** What a request for the bag says about the customer. */
export type CartFacts = {
  /** Names the bag; empty when there is none yet. */
  token: string;
  /** 0 for a guest. */
  customerId: number;
  country: string;
  languageCode: string;
};

type CartRecord = {
  /** None before the stored values have been read. */
  facts: CartFacts | undefined;
  /** The bag's own. The stored one follows it, or ends it. */
  token: string;
  /** The shop's last answer. A failed request leaves it as it is. */
  cart: CartFragment | undefined;
  /** For whom the shop was last asked and has answered; 0 for a guest. */
  customerId: number;
  /** Number of the newest request: no other answer counts. */
  newest: number;
  isAsking: boolean;
  /** Of the newest request. */
  error: unknown;
  /** Removals and their undos that have not been answered. */
  changesUnderWay: number;
  /** What the shop has taken out of the bag, until the customer has read it. */
  sanitizedItems: readonly string[] | undefined;
  /** The same, from answers that came too late to count. The shop says it only once. */
  lateItems: readonly string[];
};

export type CartEvent =
  | { type: 'factsChanged'; facts: CartFacts }
  | { type: 'refreshed' }
  | { type: 'answered'; request: number; cart: CartFragment }
  | { type: 'failed'; request: number; error: unknown }
  /** The answer to a change. */
  | { type: 'changed'; cart: CartFragment }
  | { type: 'changeBegun' }
  | { type: 'changeEnded' }
  /** It was ordered. */
  | { type: 'left' }
  | { type: 'sanitized'; items: readonly string[] | undefined };

export type CartEffect =
  | { type: 'ask'; request: number; facts: CartFacts }
  | {
      type: 'storeToken';
      token: string | null;
      /** The token that it follows; none where the customer has left the bag. */
      replaces?: string;
    }
  /** Put these pieces into the bag. */
  | { type: 'bringAlong'; skus: string[] };

type Step = StepOf<CartRecord, CartEffect>;
type EventOf<Type extends CartEvent['type']> = Extract<CartEvent, { type: Type }>;

export const noCart: CartRecord = {
  facts: undefined,
  token: '',
  cart: undefined,
  customerId: 0,
  newest: 0,
  isAsking: false,
  error: undefined,
  changesUnderWay: 0,
  sanitizedItems: undefined,
  lateItems: [],
};

/** What the bag becomes after an event, and what has to be done about it. */
export function stepCart(state: CartRecord, event: CartEvent): Step {
  switch (event.type) {
    case 'factsChanged':
      return takeFacts(state, event.facts);
    case 'refreshed':
      return ask(state);
    case 'answered':
      return takeAnswer(state, event);
    case 'failed':
      return event.request === state.newest
        ? withoutEffects({ ...state, isAsking: false, error: event.error })
        : withoutEffects(state);
    case 'changed':
      return takeChange(state, event);
    case 'changeBegun':
      return withoutEffects({ ...state, changesUnderWay: state.changesUnderWay + 1 });
    case 'changeEnded':
      return withoutEffects({ ...state, changesUnderWay: Math.max(0, state.changesUnderWay - 1) });
    case 'left': {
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
    state: { ...state, newest: request, isAsking: true },
    effects: [{ type: 'ask', request, facts: { ...facts, token } }],
  };
}

const skusOf = (cart: CartFragment | undefined) =>
  cart?.items.flatMap((item) => (item ? [item.size.sku] : [])) ?? [];

function takeFacts(state: CartRecord, facts: CartFacts): Step {
  const { facts: before } = state;
  // The store may still hold the token of a moment ago; only one that it changes itself counts.
  const token = before?.token === facts.token ? state.token : facts.token;
  const next = {
    ...state,
    facts,
    token,
    // A customer who has left takes the bag along at once, and what was under way in it.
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
  // A store that could not be read at start names the true bag late. A customer's bags are joined
  // by the shop.
  const isLate = token !== '' && next.cart !== state.cart && facts.customerId === 0;
  const skus = isLate ? skusOf(state.cart) : [];
  const { state: asking, effects } = ask(next);
  return {
    state: asking,
    effects: skus.length > 0 ? [...effects, { type: 'bringAlong', skus }] : effects,
  };
}

function takeAnswer(state: CartRecord, { request, cart }: EventOf<'answered'>): Step {
  if (request !== state.newest) {
    return withoutEffects(cart.token === state.token ? keepForLater(state, cart) : state);
  }
  const next = {
    ...hold(state, cart),
    token: cart.token,
    customerId: state.facts?.customerId ?? 0,
    isAsking: false,
    error: undefined,
  };
  return cart.token === state.token
    ? withoutEffects(next)
    : {
        state: next,
        effects: [{ type: 'storeToken', token: cart.token, replaces: state.token }],
      };
}

function takeChange(state: CartRecord, { cart }: EventOf<'changed'>): Step {
  if (cart.token !== state.token) return withoutEffects(state);
  const { cart: held } = state;
  // A later change has overtaken this one, and its answer knows of both.
  if (held && Date.parse(cart.dateUpdated) < Date.parse(held.dateUpdated)) {
    return withoutEffects(keepForLater(state, cart));
  }
  const next = hold(state, cart);
  // What was asked for before the change may not know of it.
  return state.isAsking
    ? ask({ ...next, sanitizedItems: state.sanitizedItems, lateItems: next.sanitizedItems ?? [] })
    : withoutEffects(next);
}

/** What the shop has taken out is said by one answer only. */
const keepForLater = (state: CartRecord, { sanitizedItems }: CartFragment): CartRecord =>
  sanitizedItems?.length ? { ...state, lateItems: [...state.lateItems, ...sanitizedItems] } : state;

function hold(state: CartRecord, cart: CartFragment): CartRecord {
  const items = [...state.lateItems, ...(cart.sanitizedItems ?? [])];
  return { ...state, cart, sanitizedItems: items.length > 0 ? items : undefined, lateItems: [] };
}
