import { findNewReturn } from './findNewReturn';

const piece = (sku: string, authorizationNumber: string | null = null, originalOrderId = '7') => ({
  ...{ id: 1, sku, originalOrderId, authorizationNumber },
});

test.each([
  ['nothing was taken', [piece('S')], [piece('S')], undefined],
  ['the piece has a number', [piece('S')], [piece('S', 'RA2')], 'RA2'],
  ['its twin had one before', [piece('S')], [piece('S', 'RA1'), piece('S')], undefined],
  ['its twin bears the new one', [piece('S')], [piece('S', 'RA2'), piece('S')], 'RA2'],
  [
    'pieces of two orders came together',
    [piece('S'), piece('M', null, '8')],
    [piece('M', 'RA2', '8'), piece('S', 'RA2'), piece('S', 'RA1')],
    'RA2',
  ],
  ['another return took one of them', [piece('S'), piece('M')], [piece('S', 'RA2'), piece('M')]],
])('%s', (_name, requested, held, number = undefined) => {
  expect(findNewReturn(requested, held, ['RA1'])).toBe(number);
});
