import type { OrderDetailsItemFragment } from '../../../data/commerce/generated';
import { hasReturnableItem, readChosen, toggleItem, toSections } from './returnableOrders';

const piece = (sku: string, changes: Partial<OrderDetailsItemFragment> = {}) =>
  ({
    id: 7,
    itemId: `line-${sku}`,
    sku,
    isReturnable: true,
    ...changes,
  }) as OrderDetailsItemFragment;

const order = (...items: OrderDetailsItemFragment[]) => ({
  orderId: '12',
  invoiceId: 'K12',
  orderDate: '2026-12-01T10:00:00Z',
  formattedOrderDate: 'December 1, 2026',
  items,
});

const [section] = toSections([order(piece('S'), piece('M'), piece('L'))]);
const [small, medium, large] = section?.data ?? [];

test('the list shows an order’s invoice number, and its items keep the order’s id', () => {
  expect(section).toMatchObject({ orderId: 'K12', orderDate: 'December 1, 2026' });
  expect(small).toMatchObject({ sku: 'S', originalOrderId: '12' });
});

test('sizes of one product are chosen separately, and the newest choice comes last', () => {
  if (!small || !medium || !large) throw new Error('No pieces');
  const chosen = [small, medium, large, small].reduce(toggleItem, []);
  expect(chosen.map(({ sku }) => sku)).toEqual(['M', 'L']);
  expect(toggleItem(chosen, small).map(({ sku }) => sku)).toEqual(['M', 'L', 'S']);
});

test('returned items are no longer chosen, and the other ones appear in the new language', () => {
  if (!small || !medium || !large) throw new Error('No pieces');
  const now = toSections([
    order(
      piece('S', { name: 'Manteau' }),
      piece('M', { isReturnable: false }),
      piece('L', { hasBeenReturned: true }),
    ),
  ]);
  expect(readChosen([large, medium, small], now)).toMatchObject([{ sku: 'S', name: 'Manteau' }]);
  // The list was reloaded, and the page with this item isn't there yet.
  expect(readChosen([small], [])).toEqual([small]);
});

test.each([
  [[], false],
  [[order(piece('S', { isReturnable: false }), piece('M', { hasBeenReturned: true }))], false],
  [[order(piece('S', { isReturnable: null })), order(piece('M'))], true],
])('%#: something can be returned: %s', (orders, expected) => {
  expect(hasReturnableItem(toSections(orders))).toBe(expected);
});
