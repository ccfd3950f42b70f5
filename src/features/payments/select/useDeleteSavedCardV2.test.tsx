import { renderHook, waitFor } from '@testing-library/react-native/pure';
import type { ReactNode } from 'react';

import { createSessionToken } from '../../../../local/commerce/sessionToken';
import { openTestShop } from '../../../../local/testShop';
import { settings } from '../../../base/settings/settings';
import { ELocalStorageKey } from '../../../base/storage/storageKeys';
import { persistStoredKey } from '../../../base/storage/storedState';
import { TestHolders } from '../../../state/testHolders';
import { useNotification } from '../../../ui/toasts/notifications';
import { DraftOrderProvider } from '../../checkout/draftOrder';
import { useDeleteSavedCardV2 } from './useDeleteSavedCardV2';

// Answers arrive when the shop sends them, not when a test says so.
Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', false);

let shop: Awaited<ReturnType<typeof openTestShop>>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
  const { token } = createSessionToken(1001, 'mina@korvel.example', Date.now());
  await persistStoredKey(ELocalStorageKey.CUSTOMER_TOKEN, token);
  await persistStoredKey(ELocalStorageKey.CUSTOMER_ID, 1001);
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
});
afterAll(() => shop.close());
beforeEach(() => shop.reset());

const holders = ({ children }: { children: ReactNode }) => (
  <TestHolders>
    <DraftOrderProvider>{children}</DraftOrderProvider>
  </TestHolders>
);
const cards = async () => (await shop.customer('mina@korvel.example')).cards.map(({ id }) => id);

test.each([
  { lost: 'done, without an answer', answer: { done: true, noAnswer: true } },
  {
    lost: 'done, in too long a time',
    answer: { done: true, refusal: { message: 'Timed out', errorType: 'Lambda:Unhandled' } },
  },
  { lost: 'done, and empty', answer: { done: true, data: { deleteSavedCard: null } } },
  {
    lost: 'refused, because it is done',
    answer: { done: true, refusal: { message: 'Card not found', errorType: 'NotFound' } },
  },
  {
    lost: 'not done in time',
    answer: { status: 504 },
    message: 'Something went wrong. Try again.',
  },
  { lost: 'not reached', answer: { noAnswer: true }, message: 'No Internet connection.' },
])('a deletion that is $lost', async ({ answer, message }) => {
  const { result, unmount } = renderHook(
    () => ({ ...useDeleteSavedCardV2(), notifications: useNotification().notifications }),
    { wrapper: holders },
  );
  await waitFor(() => expect(result.current).toBeTruthy());
  const before = await cards();
  const [first = ''] = before;
  const onSuccess = jest.fn();
  await shop.answerNext({ operation: 'deleteSavedCard', ...answer });

  await result.current.deleteSavedCard(first, onSuccess);
  expect(onSuccess).toHaveBeenCalledTimes(message ? 0 : 1);
  if (message) {
    await waitFor(() =>
      expect(result.current.notifications).toMatchObject({ global: [{ message }] }),
    );
    await result.current.deleteSavedCard(first, onSuccess);
  } else {
    expect(result.current.notifications).toEqual({});
  }
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(await cards()).toEqual(before.slice(1));
  unmount();
});
