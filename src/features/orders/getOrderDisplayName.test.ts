import { getOrderDisplayName } from './getOrderDisplayName';

const label = getOrderDisplayName(String);

test('a status is read by its exact name, and a return has texts of its own', () => {
  expect(label('Placed')).toBe('orderStatus.orderPlaced');
  expect(label('placed')).toBe('');
  expect(label('received')).toBe('orderStatus.orderPlaced');
  expect(['received', 'documented', 'completed'].map((status) => label(status, true))).toEqual([
    '',
    '',
    '',
  ]);
  expect(label('refunded', true)).toBe('returnStatus.refunded');
});
