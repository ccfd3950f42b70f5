/*
 * Deletes the first saved card through the hook while the shop's answer is lost, refused or
 * incomplete. A case without a `message` must count as a success after one call. A case with a
 * `message` must show it as a toast and leave the card deletable by a second call.
 */
import { renderHook, waitFor } from '@testing-library/react-native/pure';

import { openTestShop, storeLogin } from '../../../../local/testShop';
import { useNotification } from '../../../ui/toasts/notifications';
import { TestCheckout } from '../../checkout/testCheckout';
import { useDeleteSavedCardV2 } from './useDeleteSavedCardV2';

const shop = openTestShop();
beforeEach(() => storeLogin('mina@korvel.example'));

const cards = async () => (await shop.customer('mina@korvel.example')).cards.map(({ id }) => id);

test.each([
  { lost: 'done, without an answer', answer: { done: true, noAnswer: true } },
  {
    lost: 'done, but reported as timed out',
    answer: { done: true, refusal: { message: 'Timed out', errorType: 'Lambda:Unhandled' } },
  },
  {
    lost: 'done, but answered without a result',
    answer: { done: true, data: { deleteSavedCard: null } },
  },
  {
    lost: 'refused, because the card is already deleted',
    answer: { done: true, refusal: { message: 'Card not found', errorType: 'NotFound' } },
  },
  {
    lost: 'not done in time',
    answer: { status: 504 },
    message: 'Something went wrong. Try again.',
  },
  {
    lost: 'lost before it reaches the shop',
    answer: { noAnswer: true },
    message: 'No Internet connection.',
  },
])('a deletion that is $lost', async ({ answer, message }) => {
  const { result, unmount } = renderHook(
    () => ({ ...useDeleteSavedCardV2(), notifications: useNotification().notifications }),
    { wrapper: TestCheckout },
  );
  // The hook has no result until `TestCheckout` renders its children.
  await waitFor(() => expect(result.current).toBeTruthy());
  const before = await cards();
  const [first = ''] = before;
  const onSuccess = jest.fn();
  await shop.answerNext({ operation: 'deleteSavedCard', ...answer });

  await result.current.deleteSavedCard(first, onSuccess);
  // After a failure the callback must not have run, or the customer would read that a listed card
  // is gone.
  expect(onSuccess).toHaveBeenCalledTimes(message ? 0 : 1);
  if (message) {
    await waitFor(() =>
      expect(result.current.notifications).toMatchObject({ global: [{ message }] }),
    );
    // The prepared answer was for one request, so this second deletion gets through.
    await result.current.deleteSavedCard(first, onSuccess);
  } else {
    expect(result.current.notifications).toEqual({});
  }
  expect(onSuccess).toHaveBeenCalledTimes(1);
  // Both paths end alike: one success in total, and just the first card missing at the shop.
  expect(await cards()).toEqual(before.slice(1));
  unmount();
});
