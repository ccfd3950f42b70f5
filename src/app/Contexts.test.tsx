import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { openTestShop } from '../../local/testShop';
import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { useCart } from '../features/bag/cart';
import { useCheckout } from '../features/checkout/checkout';
import { useSavedFilters } from '../features/listing/savedFilters';
import { useReturnContext } from '../features/returns/returnRequest';
import { useCustomer } from '../state/customer';
import { useSalesInfo } from '../state/salesInfo';
import { StorageProvider } from '../state/storage';
import { NotificationsKey } from '../ui/toasts/notificationChannels';
import { useNotification } from '../ui/toasts/notifications';
import { Contexts } from './Contexts';

const App = ({ children }: PropsWithChildren) => (
  <StorageProvider>
    <FeatureFlagsProvider>
      <ApolloClientProvider>
        <Contexts>{children}</Contexts>
      </ApolloClientProvider>
    </FeatureFlagsProvider>
  </StorageProvider>
);

/** Provider values that must stay the same when a toast is shown. */
const useProviderValues = () =>
  new Map<string, object>([
    ['customer', useCustomer()],
    ['draft order', useCheckout()],
    ['return', useReturnContext()],
    ['cart', useCart()],
    ['sales', useSalesInfo()],
    ['saved filters', useSavedFilters()],
  ]);

openTestShop();

test("a toast changes only the value of its own provider, so that other screens don't render again", async () => {
  const { result } = renderHook(
    () => ({ providers: useProviderValues(), toasts: useNotification() }),
    {
      wrapper: App,
    },
  );
  // A new bag gets a token, and is then fetched a second time. Wait for that request, too.
  await waitFor(() =>
    expect(result.current?.providers.get('cart')).toMatchObject({
      cart: { token: expect.any(String) },
      loadingCart: false,
    }),
  );

  const { providers, toasts } = result.current;
  act(() => void toasts.addNotification(NotificationsKey.CART, { message: 'Moved to wishlist' }));
  expect(result.current.toasts).not.toBe(toasts);
  const changed = [...result.current.providers].filter(
    ([name, value]) => value !== providers.get(name),
  );
  expect(changed.map(([name]) => name)).toEqual([]);
});
