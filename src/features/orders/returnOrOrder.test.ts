import type { OrderFragment, ReturnFragment } from '../../data/commerce/generated';
import { isReturn, isReturnedOrder } from './returnOrOrder';

const order = (status: string | null): OrderFragment => ({
  id: '7',
  invoiceId: 'K7',
  items: [],
  status,
  totalFormatted: null,
  orderDate: null,
});
const returned = (status: string): ReturnFragment => ({
  returnAuthorizationNumber: 'RA7',
  items: [],
  status,
  totalFormatted: null,
  dateRequestedFormatted: null,
  dateProcessedFormatted: null,
  supportText: null,
});

test('what the newer service lists as a return is one, and its orders are none, whatever the status', () => {
  for (const status of ['created', 'received', 'documented', 'completed']) {
    expect(isReturn(returned(status))).toBe(true);
    expect(isReturn(order(status))).toBe(false);
    expect(isReturnedOrder(order(status), true)).toBe(false);
  }
});

test.each([
  ['returned', true],
  ['returnProcessed', true],
  ['refunded', true],
  ['shipped', false],
  [null, false],
])('for the older service, the status %s says whether an order came back', (status, cameBack) => {
  expect(isReturnedOrder(order(status), false)).toBe(cameBack);
});
