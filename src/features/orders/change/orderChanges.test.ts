import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { createSessionToken } from '../../../../local/commerce/sessionToken';
import { openTestShop } from '../../../../local/testShop';
import { settings } from '../../../base/settings/settings';
import { ELocalStorageKey } from '../../../base/storage/storageKeys';
import { persistStoredKey } from '../../../base/storage/storedState';
import { keyValueStore } from '../../../platform/keyValueStore';
import { answerNext } from '../../../platform/standIn.web';
import { TestHolders } from '../../../state/testHolders';
import { useOrderDetails } from '../useOrderDetails';
import { useOrderHistory } from '../useOrderHistory';
import { useCancelOrder } from './useCancelOrder';
import { usePutOrderOnHold } from './usePutOrderOnHold';

// Answers arrive when the shop sends them, not when a test says so.
Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false);

let shop: Awaited<ReturnType<typeof openTestShop>>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
});
afterAll(() => shop.close());

beforeEach(async () => {
  await Promise.all([shop.reset(), keyValueStore.clear()]);
  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, token);
});

const onSuccess = jest.fn();
const onFailure = jest.fn();

async function openOrder(isMobileOrdersReturnsV2Enabled = true) {
  jest.clearAllMocks();
  answerNext('quentaBridge.getFeatureFlags', { isMobileOrdersReturnsV2Enabled });
  const { result, unmount } = renderHook(
    () => ({
      ...useCancelOrder({ onSuccess, onFailure }),
      ...usePutOrderOnHold({ onSuccess }),
      order: useOrderDetails('700002', null).orderDetails,
      listed: useOrderHistory().orders.data?.find(({ invoiceId }) => invoiceId === 'K700002'),
    }),
    { wrapper: TestHolders },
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
  '$operation, answered $answered, is made once and known to every list',
  async (row) => {
    const { press, status } = changes[row.operation];
    const { result, unmount } = await openOrder(row.answered !== 'too late');
    if (row.answer) await shop.answerNext({ operation: row.operation, ...row.answer });

    // Two presses of one moment.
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

test('an order that has left meanwhile says so, and one that was cancelled elsewhere is a success', async () => {
  const { result, unmount } = await openOrder();
  const refusal = { message: 'On its way', errorType: 'BadRequest' };
  await shop.answerNext({ operation: 'CancelOrderById', refusal });
  await result.current.handleCancelOrder('700002', 751);
  expect(onFailure).toHaveBeenCalledTimes(1);

  await shop.answerNext({ operation: 'CancelOrderById', done: true, refusal });
  await result.current.handleCancelOrder('700002', 751);
  expect(onSuccess).toHaveBeenCalledWith('cancelled');
  await waitFor(() => expect(result.current.listed?.status).toBe('cancelled'));
  unmount();
});
