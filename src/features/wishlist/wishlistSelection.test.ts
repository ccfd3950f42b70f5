/*
 * Checks the selection functions with made-up pieces: how ticks add up, how everything is selected
 * or cleared, and how a selection is read against a wishlist that has changed since.
 */
import type { LineItem } from '../bag/lineItems';
import { areAllTicked, readSelection, tick, tickAllOrNone } from './wishlistSelection';

/**
 * All pieces share one id and code, like sizes of one product, so the tests pass only if selecting
 * goes by sku.
 */
const wish = (sku: string, isOutOfStock = false): LineItem => ({
  ...{
    id: 1,
    code: 'coat',
    name: 'Coat',
    images: [],
    gender: 'women',
    category: null,
    brand: null,
  },
  ...{ discountPercentage: null, discountPercentageInteger: null },
  ...{ isSale: false, isFinalSale: false, isPrivateSale: false, isNotAvailable: false },
  price: {
    ...{ formatRegular: '', formatSale: '', fullFormatRegular: '', fullFormatSale: '' },
    ...{ regular: 100, sale: 0, currency: 'CAD' },
  },
  size: { sku, displaySizeName: 'M', stock: 2, isLowStock: false, isOutOfStock },
});
const skus = (items: readonly LineItem[]) => items.map(({ size }) => size.sku);

test('sizes of one product can be selected one by one, or all at once', () => {
  const wishes = [wish('S'), wish('M'), wish('L')];
  const two = tick(tick([], true, 'L'), true, 'S');
  expect(two).toEqual(['L', 'S']);
  // A second tick must not list the sku twice. It moves the sku to the end, where S already is.
  expect(tick(two, true, 'S')).toEqual(['L', 'S']);
  expect(tick(two, false, 'L')).toEqual(['S']);
  const all = tickAllOrNone(two, wishes);
  // The order is now that of the wishlist, not that of the ticks.
  expect(all).toEqual(['S', 'M', 'L']);
  expect(tickAllOrNone(all, wishes)).toEqual([]);
  // `every` is true for an empty list, so this case needs its own check.
  expect(areAllTicked([], [])).toBe(false);
});

test('selected pieces that are sold out or removed by now are not moved', () => {
  const { selectedItems, selectedItemsToMoveToCart } = readSelection(
    ['L', 'gone', 'S'],
    [wish('S'), wish('M'), wish('L', true)],
  );
  // L is sold out but can still be removed. The order is that of the selection, not of the
  // wishlist.
  expect(skus(selectedItems)).toEqual(['L', 'S']);
  expect(skus(selectedItemsToMoveToCart)).toEqual(['S']);
});
