/*
 * Feeds sequences of events into the bag's state machine and compares the resulting bag and the
 * effects that it asks for. No request is sent: the tests invent each response and its request
 * number, which lets them deliver answers late, twice or in the wrong order. A case passes only if
 * the number of pieces and the full, ordered list of effects both match.
 */
import type { CartFragment, ProductWithSizeFragment } from '../../../data/commerce/generated';
import { noCart, stepCart, type CartEvent, type CartFacts } from './cartMachine';

/**
 * Three stages of the same visitor: no stored token, a stored token, and a login with that token.
 * Going from one to the next changes a single fact.
 */
const guest: CartFacts = { token: '', customerId: 0, country: 'CA', languageCode: 'en' };
const known: CartFacts = { ...guest, token: 'a' };
const customer: CartFacts = { ...known, customerId: 7 };

/**
 * Most cases only count the pieces, so null items are enough. Every bag has the same dateUpdated
 * unless a case overrides it, and equal dates are accepted as not older.
 */
const bag = (token: string, pieces: number, more: Partial<CartFragment> = {}): CartFragment => ({
  token,
  dateUpdated: '2026-06-01T12:00:00Z',
  currency: 'CAD',
  sanitizedItems: null,
  items: Array.from({ length: pieces }, () => null),
  ...{ total: 0, quantity: 0, totalSale: 0, finalTotal: 0 },
  ...{ formatTotal: '', formatFinalTotal: '', fullFormatFinalTotal: '' },
  ...{ importantNotice: null, coupon: null },
  ...more,
});

/**
 * A full piece is needed where SKUs matter, as in the cases that carry a temporary bag over to the
 * real one.
 */
const piece = (sku: string): ProductWithSizeFragment => ({
  ...{ id: 1, code: 'A1', name: 'Coat', images: [], gender: 'women', brand: null, category: null },
  ...{ discountPercentage: null, discountPercentageInteger: null },
  ...{ isSale: false, isFinalSale: false, isPrivateSale: false, isNotAvailable: false },
  price: {
    ...{ formatRegular: '', formatSale: '', fullFormatRegular: '', fullFormatSale: '' },
    ...{ regular: 1, sale: null, currency: 'CAD' },
  },
  size: { sku, displaySizeName: 'M', stock: 1, isLowStock: false, isOutOfStock: false },
});

const given = (facts: CartFacts): CartEvent => ({ type: 'factsChanged', facts });
/**
 * The request number has to match the machine's own count, which starts at 1 and grows with each
 * ask effect. Facts that change nothing use no number, while a refresh, an order and a mutation
 * during a fetch each use one.
 */
const answered = (request: number, cart: CartFragment): CartEvent => ({
  type: 'answered',
  request,
  cart,
});
const failed = (request: number): CartEvent => ({ type: 'failed', request, error: 'offline' });
const changed = (cart: CartFragment): CartEvent => ({ type: 'changed', cart });
const refreshed: CartEvent = { type: 'refreshed' };
const left: CartEvent = { type: 'ordered' };

/** Applies the events in order. Returns the last state, and lists all requests and stored tokens. */
function play(events: CartEvent[]) {
  // The shared start value can be reused by every case because stepCart returns new objects
  // instead of changing the state that it gets.
  let state = noCart;
  const done: string[] = [];
  for (const event of events) {
    const step = stepCart(state, event);
    state = step.state;
    for (const effect of step.effects) {
      // Effects are written as short strings, so that a case can list requests and stored tokens
      // in one sequence.
      if (effect.type === 'storeToken') done.push(`store ${effect.token}`);
      else if (effect.type === 'addToRealBag') done.push(`bring ${effect.skus.join()}`);
      else {
        const { token, customerId, country, languageCode } = effect.facts;
        // An empty token is printed as a dash, which makes a request for a new bag easy to see.
        done.push(`ask ${token || '-'} ${customerId} ${country} ${languageCode}`);
      }
    }
  }
  return { state, done };
}

const askGuest = 'ask - 0 CA en';
const askKnown = 'ask a 0 CA en';

// Columns are the name, the events, the pieces in the final bag and the effects. In the late
// response after an order, the known bag uses request 1, the refresh 2 and the order 3. The guest
// facts that follow match the emptied token and ask for nothing, answer 2 is ignored because its
// token is gone, and answer 3 brings the new bag b.
test.each<[string, CartEvent[], number | undefined, string[]]>([
  ['before the stored values are read', [refreshed], undefined, []],
  ['a first bag', [given(guest), answered(1, bag('a', 0))], 0, [askGuest, 'store a']],
  [
    'no second request after the token of the first bag is stored',
    [given(guest), answered(1, bag('a', 0)), given(known)],
    0,
    [askGuest, 'store a'],
  ],
  ['a known bag', [given(known), answered(1, bag('a', 3))], 3, [askKnown]],
  [
    'another language before the new token is stored',
    [given(guest), answered(1, bag('a', 1)), given({ ...guest, languageCode: 'fr' })],
    1,
    [askGuest, 'store a', 'ask a 0 CA fr'],
  ],
  [
    'a login that returns another bag',
    [given(known), answered(1, bag('a', 1)), given(customer), answered(2, bag('b', 4))],
    4,
    [askKnown, 'ask a 7 CA en', 'store b'],
  ],
  [
    'a login before the bag has been fetched again',
    [given(known), answered(1, bag('a', 1)), given(customer)],
    1,
    [askKnown, 'ask a 7 CA en'],
  ],
  [
    'a logout',
    [given(customer), answered(1, bag('a', 4)), given(guest)],
    undefined,
    ['ask a 7 CA en', askGuest],
  ],
  [
    'a response that arrives after the logout',
    [given(customer), given(guest), answered(1, bag('a', 4))],
    undefined,
    ['ask a 7 CA en', askGuest],
  ],
  [
    'the response to a mutation that arrives after the logout',
    [given(customer), given(guest), changed(bag('a', 4))],
    undefined,
    ['ask a 7 CA en', askGuest],
  ],
  [
    'responses in the wrong order after a change of country',
    [
      given(known),
      given({ ...known, country: 'FR' }),
      answered(2, bag('a', 2)),
      answered(1, bag('a', 1)),
    ],
    2,
    [askKnown, 'ask a 0 FR en'],
  ],
  [
    'the response to a request from before the last mutation',
    [given(known), changed(bag('a', 2)), answered(1, bag('a', 1))],
    2,
    [askKnown, askKnown],
  ],
  [
    'a mutation',
    [given(customer), answered(1, bag('a', 1)), changed(bag('a', 2))],
    2,
    ['ask a 7 CA en'],
  ],
  [
    'responses to two mutations in the wrong order',
    [
      given(known),
      answered(1, bag('a', 1)),
      changed(bag('a', 3, { dateUpdated: '2026-06-01T12:00:02Z' })),
      changed(bag('a', 2, { dateUpdated: '2026-06-01T12:00:01Z' })),
    ],
    3,
    [askKnown],
  ],
  [
    'a stored token that arrives after a guest has filled a temporary bag',
    [
      given(guest),
      answered(1, bag('b', 0)),
      changed(bag('b', 0, { items: [piece('coat'), null, piece('hat')] })),
      given({ ...known, token: 'b' }),
      given(known),
      answered(2, bag('a', 3)),
    ],
    3,
    [askGuest, 'store b', askKnown, 'bring coat,hat'],
  ],
  [
    'the same for a logged-in customer, whose bags the shop merges',
    [
      given({ ...customer, token: '' }),
      answered(1, bag('b', 0, { items: [piece('coat')] })),
      given(customer),
      answered(2, bag('b', 3)),
    ],
    3,
    ['ask - 7 CA en', 'store b', 'ask a 7 CA en', 'store b'],
  ],
  [
    'a failed request',
    [given(known), answered(1, bag('a', 2)), refreshed, failed(2)],
    2,
    [askKnown, askKnown],
  ],
  [
    'a late response with the old bag after an order',
    [
      given(known),
      answered(1, bag('a', 2)),
      refreshed,
      left,
      given(guest),
      answered(2, bag('a', 2)),
      answered(3, bag('b', 0)),
    ],
    0,
    [askKnown, askKnown, 'store null', askGuest, 'store b'],
  ],
])('%s', (_, events, pieces, done) => {
  const { state, done: happened } = play(events);
  // Undefined means that no bag is held, which differs from 0, a bag without pieces.
  expect(state.cart?.items.length).toBe(pieces);
  // The whole list is compared, so an unneeded extra request fails the case as well.
  expect(happened).toEqual(done);
});

test('only the newest request can end the loading state or set the error', () => {
  // The refresh has made request 2 the newest, so the failure of request 1 must change nothing.
  const late = play([given(known), refreshed, failed(1)]).state;
  expect(late).toMatchObject({ isFetching: true, error: undefined });
  expect(play([given(known), refreshed, failed(1), failed(2)]).state).toMatchObject({
    isFetching: false,
    error: 'offline',
  });
  // The error of request 1 stays during the refresh and is cleared only by the answer to request
  // 2.
  expect(play([given(known), failed(1), refreshed, answered(2, bag('a', 1))]).state).toMatchObject({
    isFetching: false,
    error: undefined,
  });
});

// Answer 1 is outdated, so Coat is only set aside. The mutation adds Scarf, but request 2 is still
// running, so the machine asks again as request 3 and keeps both names back. Answer 3 then reveals
// them together.
test('pieces that the shop has removed are remembered, even from ignored responses', () => {
  const gone = (name: string) => ({ sanitizedItems: [name] });
  const { state } = play([
    given(known),
    refreshed,
    answered(1, bag('a', 2, gone('Coat'))),
    changed(bag('a', 2, gone('Scarf'))),
    answered(3, bag('a', 2)),
  ]);
  expect(state.sanitizedItems).toEqual(['Coat', 'Scarf']);
  // An accepted answer replaces the list instead of adding to it, so a response without removals
  // clears it.
  expect(stepCart(state, answered(3, bag('a', 2))).state.sanitizedItems).toBeUndefined();
  // The next customer isn't told what was removed from the last one's bag.
  const { state: next } = play([
    given(customer),
    refreshed,
    answered(1, bag('a', 1, gone('Coat'))),
    given(guest),
    answered(3, bag('b', 0)),
  ]);
  // The logout changes the token from a to empty, which drops the names set aside along with the
  // old bag.
  expect(next.sanitizedItems).toBeUndefined();
});
