import { renderHook, waitFor } from '@testing-library/react-native/pure';
import type { PropsWithChildren } from 'react';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import { openTestShop, storeLogin } from '../../../local/testShop';
import { ENativeEvent } from '../../base/nativeEventNames';
import { nativeEvents } from '../../platform/nativeEvents';
import { useCustomer } from '../../state/customer';
import { TestNavigation } from '../../state/testNavigation';
import { TestProviders } from '../../state/testProviders';
import { useNotification } from '../../ui/toasts/notifications';
import { useHandleOrderDetailsLoadError } from './useHandleOrderDetailsLoadError';
import { useOrderDetails } from './useOrderDetails';

const shop = openTestShop();

const goBack = jest.fn();
const navigation = { goBack, isFocused: () => true, addListener: () => () => {} };
const Screen = ({ children }: PropsWithChildren) => (
  <TestProviders>
    <TestNavigation navigation={navigation}>{children}</TestNavigation>
  </TestProviders>
);

const useScreen = () => {
  const { orderDetails, error } = useOrderDetails('700002', null);
  useHandleOrderDetailsLoadError(error);
  const toasts = Object.values(useNotification().notifications).flat();
  return { orderDetails, customer: useCustomer(), messages: toasts.map(({ message }) => message) };
};
type Customer = ReturnType<typeof useCustomer>;

async function openMinasOrder() {
  goBack.mockClear();
  await storeLogin('mina@korvel.example');
  return renderHook(useScreen, { wrapper: Screen });
}

test('an order that fails to load closes with an error', async () => {
  await shop.answerNext({ operation: 'getOrderDetails', refusal: { message: 'Busy' }, times: 0 });
  const { result, unmount } = await openMinasOrder();
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  await waitFor(() =>
    expect(result.current.messages).toEqual([
      'Order page could not be loaded. Please try again later.',
    ]),
  );
  unmount();
});

const theo = { customerId: '1002', email: 'theo@korvel.example' };

test.each([
  {
    event: 'another customer has logged in',
    happen: ({ setLoginData }: Customer) =>
      setLoginData({ ...theo, token: createSessionToken(1002, theo.email, Date.now()).token }),
    messages: [],
  },
  {
    event: 'the session has expired',
    happen: () => nativeEvents.emit(ENativeEvent.SESSION_EXPIRED),
    messages: ['Your session has expired.'],
  },
])('after $event, an open order closes without an error', async ({ happen, messages }) => {
  const { result, unmount } = await openMinasOrder();
  await waitFor(() => expect(result.current?.orderDetails).toBeTruthy());
  happen(result.current.customer);
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  await new Promise(setImmediate);
  expect(result.current.messages).toEqual(messages);
  unmount();
});
