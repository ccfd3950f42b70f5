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

test('in the newer service, the status doesn’t decide whether a record is a return', () => {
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
])(
  'in the older service, an order with the status %s counts as a return: %s',
  (status, cameBack) => {
    expect(isReturnedOrder(order(status), false)).toBe(cameBack);
  },
);
