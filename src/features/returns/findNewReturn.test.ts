import { findNewReturn } from './findNewReturn';

const piece = (sku: string, authorizationNumber: string | null = null, originalOrderId = '7') => ({
  ...{ id: 1, sku, originalOrderId, authorizationNumber },
});

test.each([
  ['the server has accepted no return', [piece('S')], [piece('S')], undefined],
  ['the item has a new return number', [piece('S')], [piece('S', 'RA2')], 'RA2'],
  [
    'an item of the same size was returned earlier',
    [piece('S')],
    [piece('S', 'RA1'), piece('S')],
    undefined,
  ],
  [
    'one of two items of the same size has the new number',
    [piece('S')],
    [piece('S', 'RA2'), piece('S')],
    'RA2',
  ],
  [
    'one return has items of two orders',
    [piece('S'), piece('M', null, '8')],
    [piece('M', 'RA2', '8'), piece('S', 'RA2'), piece('S', 'RA1')],
    'RA2',
  ],
  [
    'another return has only one of the items',
    [piece('S'), piece('M')],
    [piece('S', 'RA2'), piece('M')],
  ],
])('%s', (_name, requested, held, number = undefined) => {
  expect(findNewReturn(requested, held, ['RA1'])).toBe(number);
});
