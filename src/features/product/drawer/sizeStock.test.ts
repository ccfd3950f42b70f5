/*
 * Checks the order of a product's sizes and which stock each one gets, before and after the
 * separate stock figures have arrived.
 */
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { getSizesInStock, type StockBySize } from './sizeStock';

const size = (sku: string, displayOrder: number | undefined, stock: number): SizeDetail => ({
  id: 0,
  nameSystemCode: '',
  number: sku,
  numberSystemCode: '',
  sequence: 0,
  conversion: sku,
  sku,
  displayOrder,
  stock,
});
/**
 * A missing display order counts as 0, so S comes before M (1) and L (3).
 */
const sizes = [size('L', 3, 2), size('S', undefined, 4), size('M', 1, 0)];

test.each<[string, StockBySize | undefined, [string, number][]]>([
  [
    'not known yet',
    undefined,
    [
      ['S', 4],
      ['M', 0],
      ['L', 2],
    ],
  ],
  [
    'known',
    [
      { sku: 'M', stock: 1 },
      { sku: 'L', stock: -1 },
    ],
    [
      ['S', 0],
      ['M', 1],
      ['L', 0],
    ],
  ],
  [
    'known and empty',
    [],
    [
      ['S', 0],
      ['M', 0],
      ['L', 0],
    ],
  ],
])('the sizes of a product whose stock is %s', (_when, stock, expected) => {
  const listed = getSizesInStock(sizes, stock);
  expect(listed.map((one) => [one.size.sku, one.stock])).toEqual(expected);
  // Sorting works in place, so it has to happen on a copy: the caller's array must keep its order.
  expect(sizes.map(({ sku }) => sku)).toEqual(['L', 'S', 'M']);
});
