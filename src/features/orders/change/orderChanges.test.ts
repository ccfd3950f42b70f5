import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop, storeLogin } from '../../../../local/testShop';
import { answerNext } from '../../../platform/fake.web';
import { TestProviders } from '../../../state/testProviders';
import { useNotification } from '../../../ui/toasts/notifications';
import { useOrderDetails } from '../useOrderDetails';
import { useOrderHistory } from '../useOrderHistory';
import { useCancelOrder } from './useCancelOrder';
import { usePutOrderOnHold } from './usePutOrderOnHold';

const shop = openTestShop();

beforeEach(() => storeLogin('mina@korvel.example'));

const onSuccess = jest.fn();
const order = { orderName: '#K700002', onSuccess };

async function openOrder(isMobileOrdersReturnsV2Enabled = true) {
  jest.clearAllMocks();
  answerNext('quentaBridge.getFeatureFlags', { isMobileOrdersReturnsV2Enabled });
  const { result, unmount } = renderHook(
    () => ({
      ...useCancelOrder(order),
      ...usePutOrderOnHold(order),
      notifications: useNotification().notifications,
      order: useOrderDetails('700002', null).orderDetails,
      listed: useOrderHistory().orders.data?.find(({ invoiceId }) => invoiceId === 'K700002'),
    }),
    { wrapper: TestProviders },
  );
  await waitFor(() => expect(result.current?.order?.status).toBe('received'));
  await waitFor(() => expect(result.current.listed?.status).toBe('received'));
  return { result, unmount };
}
type Opened = Awaited<ReturnType<typeof openOrder>>['result']['current'];

const changes = {
  CancelOrderById: {
    press: ({ handleCancelOrder }: Opened) => handleCancelOrder('700002', 751),
    status: 'cancelled',
  },
  putOrderOnHoldById: {
    press: ({ handlePutOrderOnHold }: Opened) =>
      handlePutOrderOnHold('700002', 4, 'By Friday, please'),
    status: 'hold',
  },
};
const operations = ['CancelOrderById', 'putOrderOnHoldById'] as const;

const timedOut = { message: 'Timed out', errorType: 'Lambda:Unhandled' };
const answers = [
  { answered: 'in time', isDone: true },
  { answered: 'never, and done', isDone: true, answer: { done: true, noAnswer: true } },
  { answered: 'too late', isDone: true, answer: { done: true, refusal: timedOut } },
  { answered: 'by a gateway', isDone: false, answer: { status: 504 } },
  { answered: 'never, and not done', isDone: false, answer: { noAnswer: true } },
];

test.each(operations.flatMap((operation) => answers.map((answer) => ({ operation, ...answer }))))(
  '$operation, answered $answered, takes effect once, and the order’s new status is shown',
  async (row) => {
    const { press, status } = changes[row.operation];
    const { result, unmount } = await openOrder(row.answered !== 'too late');
    if (row.answer) await shop.answerNext({ operation: row.operation, ...row.answer });

    // Two presses at the same moment.
    await Promise.all([press(result.current), press(result.current)]);
    expect(onSuccess).toHaveBeenCalledTimes(row.isDone ? 1 : 0);
    if (!row.isDone) await press(result.current);
    expect(onSuccess).toHaveBeenCalledTimes(1);
    await waitFor(() => expect(result.current.order?.status).toBe(status));
    await waitFor(() => expect(result.current.listed?.status).toBe(status));
    expect(await shop.requests(row.operation)).toHaveLength(row.isDone ? 1 : 2);
    unmount();
  },
);

test('a refused cancellation shows an error, unless the order is already cancelled', async () => {
  const { result, unmount } = await openOrder();
  const refusal = { message: 'On its way', errorType: 'BadRequest' };
  await shop.answerNext({ operation: 'CancelOrderById', refusal });
  await result.current.handleCancelOrder('700002', 751);
  await waitFor(() =>
    expect(result.current.notifications.global).toMatchObject([
      { message: 'Something went wrong. Try again.' },
    ]),
  );

  await shop.answerNext({ operation: 'CancelOrderById', done: true, refusal });
  await result.current.handleCancelOrder('700002', 751);
  expect(onSuccess).toHaveBeenCalledWith('cancelled', true);
  await waitFor(() => expect(result.current.listed?.status).toBe('cancelled'));
  unmount();
});
