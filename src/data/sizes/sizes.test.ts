import type { ProductVariantFragment } from '../catalogue/generated';
import { parseVariantSizes } from './parseVariantSizes';
import { sortSizes } from './sortSizes';

const variant = (name: string): ProductVariantFragment => ({
  sku: `sku-${name}`,
  stock: 1,
  buyerSize: { id: 7, name, sizeSystem: { code: 'IT' } },
  alternateSize: null,
  size: null,
});

test.each([
  [
    ['M', 'XS', '42', 'L', '38'],
    ['XS', 'M', 'L', '38', '42'],
  ],
  [
    ['10', '', '8.5'],
    ['', '8.5', '10'],
  ],
  [
    ['m', 'XS/XXS', '40', 'XXS/XS'],
    ['XXS/XS', 'XS/XXS', '40', 'm'],
  ],
  [
    ['W30', '32', 'T2'],
    ['32', 'W30', 'T2'],
  ],
])('the sizes %p of a product are sorted as %p', (names, sorted) => {
  expect(parseVariantSizes(names.map(variant))?.map(({ number }) => number)).toEqual(sorted);
});

test('a product without variants has no sizes', () => {
  expect(parseVariantSizes([])).toBeNull();
  expect(parseVariantSizes(undefined)).toBeNull();
});

test('a size is named in the system of the shopping country, and keeps its place in the list', () => {
  const sizeSystem = { code: 'US' };
  const alternateSize = { id: 1, name: '6', sizeSystem, referenceSize: null };
  const referenceSize = { id: 2, name: 'S', sizeSystem: { code: 'INT' } };
  const sizes = parseVariantSizes([
    { ...variant('40'), alternateSize },
    { ...variant('38'), alternateSize: { ...alternateSize, referenceSize } },
    variant('36'),
  ]);
  expect(sizes).toMatchObject([
    { name: undefined, nameSystemCode: '', number: '36', numberSystemCode: 'IT', sequence: 2 },
    { name: 'S', nameSystemCode: 'INT', number: '38', sequence: 1 },
    { name: '6', nameSystemCode: 'US', number: '40', sequence: 0 },
  ]);
});

test.each([
  ['L XS M XXS S XL ONE-SIZE', 'ONE-SIZE XXS XS S M L XL'],
  ['38B 34B 10a xs 10A', 'xs 34B 10A 10a 38B'],
  ['10 9.5 10,5 ,5 000 8', '000 8 9.5 10 10,5 ,5'],
  ['M/L L/M S/M XXXL XL/L L/XL M/S S/SX XS/S', 'XS/S S/SX S/M M/S M/L L/M L/XL XL/L XXXL'],
  ['4T 2T-3T 18M 6-12M 6/12M 28-30 28/30', '28/30 28-30 6/12M 6-12M 18M 2T-3T 4T'],
])('the size filter orders %s as %s', (given, sorted) => {
  const titles = (text: string) =>
    text.split(' ').map((title) => ({ title: title.replace('-SIZE', ' SIZE') }));
  expect(sortSizes(titles(given))).toEqual(titles(sorted));
});
