import { getOrderDisplayName } from './getOrderDisplayName';

const label = getOrderDisplayName(String);

test('the names of statuses are case-sensitive, and returns have their own texts', () => {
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
