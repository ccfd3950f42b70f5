import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop, storeLogin } from '../../../local/testShop';
import { getNestedField } from '../../base/logs/unknownRecord';
import { recordNavigation } from '../../navigation/testNavigationRecorder';
import { useCustomer } from '../../state/customer';
import { TestProviders } from '../../state/testProviders';
import { useNotification } from '../../ui/toasts/notifications';
import { EReturnReason } from '../orders/orderEnumerations';
import { useReturnState } from './returnRequest';
import { toSections } from './selection/returnableOrders';
import { useReturnableOrder } from './selection/useReturnableOrder';

const shop = openTestShop();

/** Mina's returnable items, and a complete return of the first one. */
async function openReturn() {
  await storeLogin('mina@korvel.example');
  const { result, unmount } = renderHook(
    () => {
      const { customerId, handleLogout } = useCustomer();
      const { notifications } = useNotification();
      // Mina's newest order that has arrived.
      const { data } = useReturnableOrder(customerId ? 700007 : undefined);
      const items = toSections(data?.collection ?? []).flatMap((order) => order.data);
      return { customerId, handleLogout, notifications, items, ...useReturnState() };
    },
    { wrapper: TestProviders },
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
  const { opened, leave } = recordNavigation();
  return {
    read,
    unmount,
    leave,
    request: () => read().requestReturn([item]),
    /** The parameters of each confirmation screen that was opened. */
    confirmed: () => opened.map((action) => getNestedField(action, 'payload', 'params', 'params')),
  };
}

test('a return keeps its values after a refusal, is sent only once, and is cleared after a logout', async () => {
  const { read, request, confirmed, unmount } = await openReturn();
  const filled = read().values;

  await shop.answerNext({
    operation: 'returnItemsByOrderId',
    refusal: { message: 'No', errorType: 'NotFound' },
  });
  await request();
  await waitFor(() =>
    expect(read().notifications).toMatchObject({ checkout: [{ message: 'Account not found.' }] }),
  );
  expect(read().values).toEqual(filled);

  // Two presses at the same time.
  await Promise.all([request(), request()]);
  expect(confirmed()).toEqual([
    expect.objectContaining({ authorizationNumber: expect.any(String), isFreeShipping: true }),
  ]);
  await waitFor(() => expect(read().values).toEqual({ customerId: 1001 }));
  await waitFor(() =>
    expect(read().items[0]).toMatchObject({
      isReturnable: false,
      authorizationNumber: getNestedField(confirmed()[0], 'authorizationNumber'),
    }),
  );

  read().setAddressId(10011);
  await waitFor(() => expect(read().values.addressId).toBe(10011));
  await read().handleLogout();
  await waitFor(() => expect(read().customerId).toBeFalsy());
  expect(read().values.addressId).toBeUndefined();
  unmount();
});

test('a customer who has left the return sees its number in a toast until the logout', async () => {
  const { read, request, confirmed, leave, unmount } = await openReturn();
  await shop.answerNext({ operation: 'returnItemsByOrderId', held: 'answer' });
  const answered = request();
  await waitFor(async () => expect(await shop.requests('returnItemsByOrderId')).toHaveLength(1));
  leave();
  await shop.release();
  await answered;
  await waitFor(() =>
    expect(read().notifications).toMatchObject({
      global: [{ message: expect.stringMatching(/^Return Requested\. RA/) }],
    }),
  );
  expect(confirmed()).toEqual([]);
  await read().handleLogout();
  await waitFor(() => expect(read().notifications.global ?? []).toEqual([]));
  unmount();
});

const timedOut = { message: 'Timed out', errorType: 'Lambda:Unhandled' };

test.each([
  { lost: 'the answer is lost', isDone: true, answer: { done: true, noAnswer: true } },
  {
    lost: 'the server creates the return, but reports a timeout',
    isDone: true,
    answer: { done: true, refusal: timedOut },
  },
  {
    lost: 'the answer is empty',
    isDone: true,
    answer: { done: true, data: { returnItemsByOrderId: null } },
  },
  // The request arrives twice: the server accepts the first one, and refuses the second one.
  {
    lost: 'the server refuses a second request',
    isDone: true,
    answer: { done: true, refusal: { message: 'Returned', errorType: 'BadRequest' } },
  },
  { lost: 'the server creates no return at first', isDone: false, answer: { status: 504 } },
])('the customer gets one return if $lost', async ({ isDone, answer }) => {
  const { read, request, confirmed, unmount } = await openReturn();
  await shop.answerNext({ operation: 'returnItemsByOrderId', ...answer });
  if (!isDone) {
    await request();
    await waitFor(() =>
      expect(read().notifications).toMatchObject({
        checkout: [{ message: 'Something went wrong. Try again.' }],
      }),
    );
  }
  await request();

  const authorizationNumber = getNestedField(confirmed()[0], 'authorizationNumber');
  expect(authorizationNumber).toMatch(/^RA/);
  await waitFor(() =>
    expect(read().items[0]).toMatchObject({
      isReturnable: false,
      authorizationNumber,
    }),
  );
  expect(await shop.requests('returnItemsByOrderId')).toHaveLength(isDone ? 1 : 2);
  expect(read().values).toEqual({ customerId: 1001 });
  unmount();
});
