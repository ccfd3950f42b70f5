import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import { openTestShop } from '../../../local/testShop';
import { settings } from '../../base/settings/settings';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { useCustomer } from '../../state/customer';
import { TestHolders } from '../../state/testHolders';
import { useNotification } from '../../ui/toasts/notifications';
import { EReturnReason } from '../orders/orderEnumerations';
import { useReturnState } from './returnRequest';
import { toSections } from './selection/returnableOrders';
import { useReturnableOrder } from './selection/useReturnableOrder';

// Answers arrive when the shop sends them, not when a test says so.
Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false);

let shop: Awaited<ReturnType<typeof openTestShop>>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
});
afterAll(() => shop.close());

/** The pieces that Mina may return, and her request. */
async function openReturn() {
  await shop.reset();
  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, token);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  const { result, unmount } = renderHook(
    () => {
      const { customerId, handleLogout } = useCustomer();
      const { notifications } = useNotification();
      // The sample customer's newest order that has arrived.
      const { data } = useReturnableOrder(customerId ? 700007 : undefined);
      const items = toSections(data?.collection ?? []).flatMap((order) => order.data);
      return { customerId, handleLogout, notifications, items, ...useReturnState() };
    },
    { wrapper: TestHolders },
  );
  await waitFor(() => expect(result.current?.items.length).toBeGreaterThan(0));
  const read = () => result.current;
  const [item] = read().items;
  if (!item) throw new Error('Nothing to return');

  read().setItems([item]);
  read().setItemReason(item, EReturnReason.sizing);
  read().setAddressId(10010);
  read().acknoledgeReturnPolicy(true);
  await waitFor(() => expect(read().values.returnPolicy).toBe(true));
  return { read, unmount };
}

test('a request survives a refusal, is sent once, and leaves nothing to the next customer', async () => {
  const { read, unmount } = await openReturn();
  const filled = read().values;

  await shop.answerNext({
    operation: 'returnItemsByOrderId',
    refusal: { message: 'No', errorType: 'NotFound' },
  });
  await expect(read().requestReturn()).rejects.toBe('Account not found.');
  await waitFor(() =>
    expect(read().notifications).toMatchObject({ checkout: [{ message: 'Account not found.' }] }),
  );
  expect(read().values).toEqual(filled);

  // Two presses of one moment.
  const answers = await Promise.all([read().requestReturn(), read().requestReturn()]);
  expect(answers).toEqual([
    expect.objectContaining({ authorizationNumber: expect.any(String), isFreeShipping: true }),
    undefined,
  ]);
  await waitFor(() => expect(read().values).toEqual({ customerId: 1001 }));
  await waitFor(() =>
    expect(read().items[0]).toMatchObject({
      isReturnable: false,
      authorizationNumber: answers[0]?.authorizationNumber,
    }),
  );

  read().setAddressId(10011);
  await waitFor(() => expect(read().values.addressId).toBe(10011));
  await read().handleLogout();
  await waitFor(() => expect(read().customerId).toBeFalsy());
  expect(read().values.addressId).toBeUndefined();
  unmount();
});

const timedOut = { message: 'Timed out', errorType: 'Lambda:Unhandled' };

test.each([
  { lost: 'done, without an answer', isDone: true, answer: { done: true, noAnswer: true } },
  { lost: 'done, in too long a time', isDone: true, answer: { done: true, refusal: timedOut } },
  {
    lost: 'done, and empty',
    isDone: true,
    answer: { done: true, data: { returnItemsByOrderId: null } },
  },
  // As the second sending of a request that was repeated on the way.
  {
    lost: 'refused, because it is done',
    isDone: true,
    answer: { done: true, refusal: { message: 'Returned', errorType: 'BadRequest' } },
  },
  { lost: 'not done in time', isDone: false, answer: { status: 504 } },
])('a return that is $lost, is requested once', async ({ isDone, answer }) => {
  const { read, unmount } = await openReturn();
  await shop.answerNext({ operation: 'returnItemsByOrderId', ...answer });
  if (!isDone)
    await expect(read().requestReturn()).rejects.toBe('Something went wrong. Try again.');
  const result = await read().requestReturn();

  expect(result?.authorizationNumber).toMatch(/^RA/);
  await waitFor(() =>
    expect(read().items[0]).toMatchObject({
      isReturnable: false,
      authorizationNumber: result?.authorizationNumber,
    }),
  );
  expect(await shop.requests('returnItemsByOrderId')).toHaveLength(isDone ? 1 : 2);
  expect(read().values).toEqual({ customerId: 1001 });
  unmount();
});
