import type { Address } from '../../addresses/savedAddresses';
import { parseAddress } from '../addressFormats';
import type { OrderFormValues } from '../orderFormValues';
import { noOrder, type Facts, type OrderEvent } from './order';
import { stepOrder } from './orderMachine';
import { address, card, facts, offered, typed } from './testFacts';

type Moment = { event?: OrderEvent; now?: Partial<Facts> };

/** Sends the events to the state machine. `now` changes the facts before an event. */
const play = (moments: readonly Moment[], from = { order: noOrder, known: facts }) =>
  moments.reduce(({ order, known }, { event = { type: 'factsChanged' }, now }) => {
    const next: Facts = { ...known, ...now };
    return { order: stepOrder(order, event, next).state, known: next };
  }, from);

const [home, office] = [address(1, { defaultShipping: true }), address(2)];
const moved = { ...office, city: 'Moved' };
const addressBook = (addresses: readonly Address[] | undefined): Moment => ({
  now: { addresses, defaultAddress: addresses?.find(({ defaultShipping }) => defaultShipping) },
});
const shipTo = (chosen: Address | undefined): Moment => ({
  event: { type: 'addressChosen', address: chosen },
});
const billTo = (chosen: Address): Moment => ({
  event: { type: 'billingAddressChosen', address: chosen },
});

test.each<[string, Moment[], (Address | undefined)[]]>([
  ['the default address', [addressBook([home, office])], [home]],
  ['the chosen address', [addressBook([home, office]), shipTo(office)], [office]],
  [
    'the default address if the chosen one was deleted',
    [addressBook([home, office]), shipTo(office), addressBook([home])],
    [home],
  ],
  ['no address if all were deleted', [addressBook([home]), addressBook([])], [undefined]],
  [
    'the chosen address if the address book can’t be loaded',
    [addressBook([home, office]), shipTo(office), addressBook(undefined)],
    [office],
  ],
  [
    'a new address that isn’t in the address book yet',
    [addressBook([home]), shipTo(office), addressBook([{ ...home }])],
    [office],
  ],
  [
    'a corrected address whose correction isn’t in the address book yet',
    [addressBook([home, office]), shipTo(moved)],
    [moved],
  ],
  [
    'the corrected address, which is also the billing address',
    [addressBook([home, office]), shipTo(office), billTo(office), addressBook([home, moved])],
    [moved, moved],
  ],
  [
    'the shipping address if the billing address was deleted',
    [addressBook([home, office]), billTo(office), addressBook([home])],
    [home, undefined],
  ],
  [
    'no address, but keeps a billing address that was never in the address book',
    [addressBook([home]), billTo(address(9)), addressBook([office])],
    [undefined, address(9)],
  ],
  [
    'no deleted address, even if it is still in the address book',
    [addressBook([home]), shipTo(undefined)],
    [undefined],
  ],
  [
    'no deleted address that a late answer selects again',
    [addressBook([home, office]), addressBook([home]), shipTo(office)],
    [home],
  ],
  [
    'no address that has become invalid',
    [addressBook([home]), addressBook([{ ...home, isValidAddress: false }])],
    [undefined],
  ],
])('the order goes to %s', (_, moments, [shipping, billing]) => {
  const { values } = play(moments).order;
  expect(values.shippingAddress).toEqual(shipping && parseAddress(shipping));
  expect(values.billingAddress).toEqual(billing && parseAddress(billing));
});

test('the chosen delivery stays if the street is corrected, but not if the country changes', () => {
  const express: OrderEvent = { type: 'deliveryChosen', methodKeyName: 'express', price: 25 };
  const chosen = play([addressBook([home]), { event: express }]);
  const deliveryAfter = (corrected: Partial<Address>) =>
    play([addressBook([{ ...home, ...corrected }])], chosen).order.values.shippingMethodKeyName;
  expect(deliveryAfter({ address1: '2' })).toBe('express');
  expect(deliveryAfter({ countryCode: 'FR' })).toBeUndefined();
});

describe('while the customer pays', () => {
  const credit: Moment = { event: { type: 'methodChosen', method: offered[0] } };

  test.each<[string, Moment[], OrderFormValues]>([
    ['another address', [shipTo(office)], { shippingAddress: parseAddress(office) }],
    ['a deleted address', [addressBook([])], { shippingAddress: undefined }],
    ['another billing address', [billTo(office)], { billingAddress: parseAddress(office) }],
    [
      'another delivery',
      [{ event: { type: 'deliveryChosen', methodKeyName: 'express', price: 25 } }],
      { shippingMethodKeyName: 'express' },
    ],
    ['a promo code', [{ event: { type: 'couponEntered', code: 'X' } }], { coupon: 'X' }],
    ['another payment method', [credit], { paymentMethod: 'credit' }],
    [
      'a saved card with its security code',
      [
        { event: { type: 'savedCardChosen', id: 'old' } },
        { event: { type: 'codeVerified', securityCode: '321' } },
      ],
      { savedCardId: 'old', token: expect.stringContaining('321') as string },
    ],
    [
      'a typed card that the provider reads',
      [
        credit,
        { event: { type: 'cardTyped', card: typed } },
        { event: { type: 'cardRead', card: typed, token: 'read' } },
      ],
      { paymentMethod: 'credit', creditCardLastDigits: '1111', token: 'read' },
    ],
    ['a deselected payment method', [{ event: { type: 'paymentReset' } }], { token: undefined }],
    ['a deleted card', [{ now: { savedCards: [card('new')] } }], { savedCardId: undefined }],
  ])('%s is applied only after the payment', (_, moments, expected) => {
    const paying = play([
      addressBook([home, office]),
      { event: { type: 'savedCardChosen', id: 'old' } },
      { event: { type: 'codeVerified', securityCode: '123' } },
      { event: { type: 'attemptOpened' } },
    ]);
    const meanwhile = play(moments, paying);
    expect(meanwhile.order.values).toBe(paying.order.values);
    const settled = play([{ event: { type: 'attemptSettled', mayBeOrdered: false } }], meanwhile);
    expect(settled.order.values).toMatchObject(expected);
  });
});
