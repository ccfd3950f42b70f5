import { EReturnReason } from '../orders/orderEnumerations';
import {
  hasRestrictedReason,
  listMissing,
  setReason,
  toReturnVariables,
  type ReturnFormValues,
} from './returnFormValues';

/** Two sizes of one product, from one order. */
const small = { id: 7, itemId: 'line-1', sku: 'coat-S', originalOrderId: '12' };
const medium = { id: 7, itemId: 'line-2', sku: 'coat-M', originalOrderId: '12' };

const { sizing, wrongItemSent } = EReturnReason;
const complete: ReturnFormValues = {
  customerId: 1,
  addressId: 3,
  items: [
    { ...small, reasonId: sizing },
    { ...medium, reasonId: EReturnReason.didNotLikeTheItem },
  ],
  returnPolicy: true,
};

test('each size of a product has its own reason', () => {
  const withReason = setReason({ items: [small, medium] }, medium, sizing);
  expect(withReason.items).toEqual([small, { ...medium, reasonId: sizing }]);
});

test('the request has each item with its order and reason', () => {
  expect(toReturnVariables(complete)).toEqual({
    customerId: 1,
    addressId: 3,
    items: [
      { id: 7, sku: 'coat-S', originalOrderId: '12', reasonId: 1 },
      { id: 7, sku: 'coat-M', originalOrderId: '12', reasonId: 413 },
    ],
  });
});

test.each<[string, ReturnFormValues, (keyof ReturnFormValues)[]]>([
  ['a customer', { ...complete, customerId: undefined }, ['customerId']],
  ['an address', { ...complete, addressId: undefined }, ['addressId']],
  ['items', { ...complete, items: [] }, ['items']],
  ['a reason', { ...complete, items: [{ ...small, reasonId: sizing }, medium] }, ['items']],
  ['the policy', { ...complete, returnPolicy: false }, ['returnPolicy']],
  ['everything', {}, ['customerId', 'addressId', 'items', 'returnPolicy']],
])('nothing is sent without %s', (_name, values, missing) => {
  expect(listMissing(values)).toEqual(missing);
  expect(toReturnVariables(values)).toBeUndefined();
});

test('nothing is sent while customer care has to check an item', () => {
  const restricted = setReason(complete, small, wrongItemSent);
  expect([complete, restricted, {}].map(hasRestrictedReason)).toEqual([false, true, false]);
  expect(toReturnVariables(restricted)).toBeUndefined();
  expect(toReturnVariables(setReason(restricted, small, sizing))).toBeDefined();
});
