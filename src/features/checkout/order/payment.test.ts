import { stepOrder } from './orderMachine';
import { noOrder, type Facts, type Order, type OrderEvent } from './order';
import { typedCardToken } from './payment';
import { address, card, facts, method, offered, typed } from './testFacts';

/**
 * Returns the order after these events. Then the facts change from `before` to `later`. If `before` is
 * missing, the facts are `later` from the start.
 */
function play(events: readonly OrderEvent[], later: Partial<Facts> = {}, before?: Partial<Facts>) {
  const step = (order: Order, event: OrderEvent, now: Facts) => stepOrder(order, event, now).order;
  const first = { ...facts, ...(before ?? later) };
  const begun = step(noOrder, { type: 'factsChanged' }, first);
  const chosen = events.reduce((order, event) => step(order, event, first), begun);
  return step(chosen, { type: 'factsChanged' }, { ...facts, ...later });
}
const paidWith = ({ values, method: chosen }: Order) => [
  values.paymentMethod,
  values.savedCardId,
  chosen?.name,
];

const payPal: OrderEvent = { type: 'methodChosen', method: offered[1] };
const oldCard: OrderEvent = { type: 'savedCardChosen', id: 'old' };
const credit: OrderEvent = { type: 'methodChosen', method: offered[0] };
const typedCard: OrderEvent[] = [
  credit,
  { type: 'cardTyped', card: typed, read: { token: '{}', saveCard: false } },
];
const ofOtherAccount = offered.map((one) => ({
  ...one,
  tokenizer: one.tokenizer && { ...one.tokenizer, accountId: 'other' },
}));

test.each<[string, Partial<Facts>, readonly OrderEvent[], unknown[]]>([
  ['nothing', {}, [], ['', undefined, undefined]],
  [
    'the method of the last order',
    { lastUsedPaymentMethod: 'paypal' },
    [],
    ['paypal', undefined, 'paypal'],
  ],
  ['no card without the card', { lastUsedPaymentMethod: 'credit' }, [], ['', undefined, undefined]],
  ['Apple Pay on an iPhone', { isApplePayOffered: true }, [], ['applePay', undefined, 'applePay']],
  [
    'the last saved card where the flag says so',
    { isLastSavedCardPreferred: true, lastUsedPaymentMethod: 'credit' },
    [],
    ['credit', 'new', 'credit'],
  ],
  [
    'the chosen card, whatever would suit',
    { isLastSavedCardPreferred: true, lastUsedPaymentMethod: 'credit', isApplePayOffered: true },
    [oldCard],
    ['credit', 'old', 'credit'],
  ],
  [
    'the chosen method',
    { lastUsedPaymentMethod: 'credit', isApplePayOffered: true },
    [payPal],
    ['paypal', undefined, 'paypal'],
  ],
  ['the newest choice', {}, [oldCard, payPal], ['paypal', undefined, 'paypal']],
])('the order is paid with %s', (_, known, events, expected) => {
  expect(paidWith(play(events, known))).toEqual(expected);
});

test.each<[string, Partial<Facts>, readonly OrderEvent[], unknown[]]>([
  [
    'stays while methods load',
    { paymentMethods: [], loadingPaymentMethods: true },
    [oldCard],
    ['credit', 'old'],
  ],
  ['stays when they can’t be loaded', { paymentMethods: [] }, [oldCard], ['credit', 'old']],
  ['stays when cards can’t be loaded', { savedCards: undefined }, [oldCard], ['credit', 'old']],
  ['goes with a deleted card', { savedCards: [card('new')] }, [oldCard], ['', undefined]],
  [
    'goes with the last card',
    {
      ...{ savedCards: [], mostRecentlyUsedSavedCard: undefined },
      ...{ isLastSavedCardPreferred: true, lastUsedPaymentMethod: 'credit' },
    },
    [oldCard],
    ['', undefined, undefined],
  ],
  [
    'goes where saved cards are not taken',
    { isCardSavingAvailable: false },
    [oldCard],
    ['', undefined],
  ],
  [
    'stays with a new list of the same',
    { paymentMethods: [method('credit', 'hostedpci', 9)] },
    typedCard,
    ['credit', undefined, '{}'],
  ],
  [
    'goes where another tokenizer reads cards',
    { paymentMethods: [method('credit', 'stripe')] },
    typedCard,
    ['', undefined, undefined],
  ],
  [
    'goes where cards are charged through another account',
    { paymentMethods: ofOtherAccount },
    typedCard,
    ['', undefined, undefined],
  ],
  [
    'stays there when it is a saved card',
    { paymentMethods: ofOtherAccount },
    [oldCard],
    ['credit', 'old'],
  ],
  ['stays there when it is no card', { paymentMethods: ofOtherAccount }, [payPal], ['paypal']],
  [
    'stays where another one is to read the card that is still to be typed',
    { paymentMethods: [method('credit', 'stripe')] },
    [credit],
    ['credit', undefined, undefined],
  ],
])('a choice %s', (_, later, events, expected) => {
  const { values } = play(events, later, {});
  const { paymentMethod, savedCardId, token } = values;
  expect([paymentMethod, savedCardId, token].slice(0, expected.length)).toEqual(expected);
});

test.each<[string, readonly OrderEvent[], Partial<Facts>, string | undefined]>([
  ['pays for the order that it was typed for', [], {}, 'read'],
  ['pays nothing when another method was chosen', [payPal], {}, undefined],
  ['pays nothing when another card is to be typed', [credit], {}, undefined],
  [
    'takes no place of a card that was typed since',
    [{ type: 'cardTyped', card: { ...typed }, read: { token: '{}', saveCard: false } }],
    {},
    '{}',
  ],
  ['pays nothing in the next checkout', [{ type: 'opened', bag: { skus: ['1'] } }], {}, undefined],
  ['pays nothing for another customer', [], { customerId: 1002 }, undefined],
  [
    'pays nothing for another customer who types a card, too',
    [credit, { type: 'cardTyped', card: { ...typed } }],
    { customerId: 1002 },
    undefined,
  ],
  ['pays nothing through another account', [], { paymentMethods: ofOtherAccount }, undefined],
])('a card that is read late %s', (_, meanwhile, known, token) => {
  const now = { ...facts, ...known };
  const reading = play([credit, { type: 'cardTyped', card: typed }]);
  const read: OrderEvent = { type: 'cardRead', card: typed, token: 'read' };
  const { values } = [{ type: 'factsChanged' } as const, ...meanwhile, read].reduce(
    (order, event) => stepOrder(order, event, now).order,
    reading,
  );
  expect(values.token).toBe(token);
});

test.each<[string, Partial<Facts>, number | undefined]>([
  ['its own address', { addresses: [address(5, { defaultBilling: true }), address(7)] }, 7],
  ['the default one', { addresses: [address(4), address(5, { defaultBilling: true })] }, 5],
  ['the shipping address', { defaultAddress: address(3) }, 3],
])('a saved card is billed to %s', (_, known, id) => {
  const { values } = play([oldCard], known);
  expect(values).toMatchObject({
    ...{ billingAddress: { id }, creditCardNumber: 'token-old', creditCardLastDigits: '4242' },
    ...{ tokenizer: 'hostedpci', paymentProcessor: 'hostedpci-credit' },
  });
});

test('a saved card that the hosted page doesn’t know can’t be chosen', () => {
  const before = play([payPal]);
  const savedCards = [card('old', 'stripe')];
  expect(stepOrder(before, oldCard, { ...facts, savedCards }).order).toBe(before);
});

test('a typed card says its month in two digits and its year in four', () => {
  expect(typedCardToken(typed, Date.UTC(2026, 5, 1))).toBe(
    '{"cardHolderName":"Mina Okafor","expiryMonth":"03","expiryYear":"2029","cardNumber":"mapped","securityCode":"code"}',
  );
});
