import { act, renderHook, waitFor } from '@testing-library/react-native';

import { createSessionToken } from '../../../../local/commerce/sessionToken';
import { openTestShop } from '../../../../local/testShop';
import { settings } from '../../../config/settings';
import { keyValueStore } from '../../../platform/keyValueStore';
import { answerNext } from '../../../platform/standIn.web';
import { ELocalStorageKey } from '../../../state/storageKeys';
import { persistStoredKey } from '../../../state/storedState';
import { TestHolders } from '../../../state/testHolders';
import { useOrderDetails } from '../useOrderDetails';
import { useOrderHistory } from '../useOrderHistory';
import { useCancelOrder } from './useCancelOrder';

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

async function cancel() {
  answerNext('quentaBridge.getFeatureFlags', { isMobileOrdersReturnsV2Enabled: true });
  const { result } = renderHook(
    () => ({
      ...useCancelOrder({ onSuccess, onFailure }),
      order: useOrderDetails('700002', null).orderDetails,
      listed: useOrderHistory().orders.data?.find(({ id }) => id === '700002'),
    }),
    { wrapper: TestHolders },
  );
  await waitFor(() => expect(result.current?.order?.status).toBe('received'));
  await waitFor(() => expect(result.current.listed?.status).toBe('received'));
  await act(() => result.current.handleCancelOrder('700002', 751));
  return result;
}

test('the lists know of a cancellation', async () => {
  const result = await cancel();
  expect(onSuccess).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(result.current.listed?.status).toBe('cancelled'));
});

test('a cancellation whose answer is lost is seen in the order all the same', async () => {
  await shop.answerNext({ operation: 'CancelOrderById', done: true, noAnswer: true, times: 0 });
  const result = await cancel();
  expect(onFailure).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(result.current.order?.status).toBe('cancelled'));
  await waitFor(() => expect(result.current.listed?.status).toBe('cancelled'));
});
