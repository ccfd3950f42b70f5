import { noOrder, type Facts, type Order, type OrderEvent } from './order';
import { stepOrder } from './orderMachine';
import { typedCardToken } from './payment';
import { address, card, facts, method, offered, typed } from './testFacts';

/**
 * Applies the events, changes the facts from `before` to `later`, and returns the order. By default, `before`
 * equals `later`.
 */
function play(events: readonly OrderEvent[], later: Partial<Facts> = {}, before?: Partial<Facts>) {
  const step = (order: Order, event: OrderEvent, now: Facts) => stepOrder(order, event, now).state;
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
  [
    'no card if none was entered',
    { lastUsedPaymentMethod: 'credit' },
    [],
    ['', undefined, undefined],
  ],
  ['Apple Pay on an iPhone', { isApplePayOffered: true }, [], ['applePay', undefined, 'applePay']],
  [
    'the last saved card if the flag is on',
    { isLastSavedCardPreferred: true, lastUsedPaymentMethod: 'credit' },
    [],
    ['credit', 'new', 'credit'],
  ],
  [
    'the chosen card, even if the app would select another method',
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
  ['stays if the methods can’t be loaded', { paymentMethods: [] }, [oldCard], ['credit', 'old']],
  [
    'stays if the saved cards can’t be loaded',
    { savedCards: undefined },
    [oldCard],
    ['credit', 'old'],
  ],
  ['is removed if the card was deleted', { savedCards: [card('new')] }, [oldCard], ['', undefined]],
  [
    'is removed if the last saved card was deleted',
    {
      ...{ savedCards: [], mostRecentlyUsedSavedCard: undefined },
      ...{ isLastSavedCardPreferred: true, lastUsedPaymentMethod: 'credit' },
    },
    [oldCard],
    ['', undefined, undefined],
  ],
  [
    'is removed if saved cards aren’t accepted',
    { isCardSavingAvailable: false },
    [oldCard],
    ['', undefined],
  ],
  [
    'stays if the new list has the same method',
    { paymentMethods: [method('credit', 'hostedpci', 9)] },
    typedCard,
    ['credit', undefined, '{}'],
  ],
  [
    'is removed if another tokenizer reads cards',
    { paymentMethods: [method('credit', 'stripe')] },
    typedCard,
    ['', undefined, undefined],
  ],
  [
    'is removed if another account charges cards',
    { paymentMethods: ofOtherAccount },
    typedCard,
    ['', undefined, undefined],
  ],
  [
    'stays with another account if it is a saved card',
    { paymentMethods: ofOtherAccount },
    [oldCard],
    ['credit', 'old'],
  ],
  [
    'stays with another account if it isn’t a card',
    { paymentMethods: ofOtherAccount },
    [payPal],
    ['paypal'],
  ],
  [
    'stays with another tokenizer if no card was typed yet',
    { paymentMethods: [method('credit', 'stripe')] },
    [credit],
    ['credit', undefined, undefined],
  ],
])('the chosen payment method %s', (_, later, events, expected) => {
  const { values } = play(events, later, {});
  const { paymentMethod, savedCardId, token } = values;
  expect([paymentMethod, savedCardId, token].slice(0, expected.length)).toEqual(expected);
});

test.each<[string, readonly OrderEvent[], Partial<Facts>, string | undefined]>([
  ['is used for its order', [], {}, 'read'],
  ['isn’t used if another method was chosen meanwhile', [payPal], {}, undefined],
  ['isn’t used if the customer has started to enter another card', [credit], {}, undefined],
  [
    'doesn’t replace a card that was typed later',
    [{ type: 'cardTyped', card: { ...typed }, read: { token: '{}', saveCard: false } }],
    {},
    '{}',
  ],
  ['isn’t used in the next checkout', [{ type: 'opened', bag: { skus: ['1'] } }], {}, undefined],
  ['isn’t used for another customer', [], { customerId: 1002 }, undefined],
  [
    'isn’t used for another customer who types a card, too',
    [credit, { type: 'cardTyped', card: { ...typed } }],
    { customerId: 1002 },
    undefined,
  ],
  ['isn’t used with another account', [], { paymentMethods: ofOtherAccount }, undefined],
])('a card that is read late %s', (_, meanwhile, known, token) => {
  const now = { ...facts, ...known };
  const reading = play([credit, { type: 'cardTyped', card: typed }]);
  const read: OrderEvent = { type: 'cardRead', card: typed, token: 'read' };
  const { values } = [{ type: 'factsChanged' } as const, ...meanwhile, read].reduce(
    (order, event) => stepOrder(order, event, now).state,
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
  const card = { creditCardNumber: 'token-old', creditCardLastDigits: '4242' };
  expect(values).toMatchObject({ billingAddress: { id }, ...card });
});

test('a saved card isn’t sent to the services that read and charge new cards', () => {
  const typedBefore = play([...typedCard, oldCard], {
    paymentMethods: [method('credit', 'stripe')],
  });
  expect(typedBefore.values).toMatchObject({ savedCardId: 'old', paymentMethod: 'credit' });
  const { tokenizer, paymentProcessor } = typedBefore.values;
  expect([tokenizer, paymentProcessor]).toEqual([undefined, undefined]);
});

test('a saved card that the hosted page doesn’t know can’t be chosen', () => {
  const before = play([payPal]);
  const savedCards = [card('old', 'stripe')];
  expect(stepOrder(before, oldCard, { ...facts, savedCards }).state).toBe(before);
});

test('the token of a typed card has a month with two digits and a year with four', () => {
  expect(typedCardToken(typed, Date.UTC(2026, 5, 1))).toBe(
    '{"cardHolderName":"Mina Okafor","expiryMonth":"03","expiryYear":"2029","cardNumber":"mapped","securityCode":"code"}',
  );
});
