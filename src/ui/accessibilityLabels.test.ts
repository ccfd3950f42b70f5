import { accessibilityLabels } from './accessibilityLabels';

test.each([
  [['Coat'], 'Coat'],
  [['', '$10'], ', $10'],
  [['Coat', '$10', '$20'], 'Coat, $10, $20'],
  [['Coat', undefined, '$20'], 'Coat, $20'],
] as const)('product %j → "%s"', ([title, current, regular], label) => {
  expect(accessibilityLabels.productGridItem(title, current, regular)).toBe(label);
});

test.each([
  ['#12', undefined, undefined, '#12, 1 May, $10, 2, '],
  [null, 'R7', 'Call us', 'R7, 1 May, $10, 2, Call us'],
  ['#12', 'R7', undefined, '#12, 1 May, $10, 2, '],
  [undefined, undefined, undefined, ', 1 May, $10, 2, '],
])('order %s, return %s, support %s → "%s"', (orderNumber, returnNumber, support, label) => {
  expect(accessibilityLabels.orderTile('$10', '1 May', 2, orderNumber, returnNumber, support)).toBe(
    label,
  );
});

test('the label of a returned product keeps the commas around missing texts', () => {
  const product = { brand: 'ORLEV', name: 'Coat', size: 'M', displayPrice: '$10' };
  expect(accessibilityLabels.returnProductTile(product)).toBe(', ORLEV, Coat, M, $10, , ');
});
