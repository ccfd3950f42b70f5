import { CommonActions } from '@react-navigation/native';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { createSessionToken } from '../../local/commerce/sessionToken';
import { openTestShop } from '../../local/testShop';
import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { getLinking } from '../navigation/links/linking';
import { NavigationRoot } from '../navigation/NavigationRoot';
import { navigationRef } from '../navigation/navigationRef';
import { openCheckout } from '../navigation/openCheckout';
import { openPath } from '../navigation/openPath';
import { ERoute } from '../navigation/routes';
import { useCustomer } from '../state/customer';
import { StorageProvider } from '../state/storage';
import { Contexts } from './Contexts';

// Jest can't read this package. No sheet opens here.
jest.mock('@swmansion/react-native-bottom-sheet', () => ({
  BottomSheet: () => null,
  ModalBottomSheet: () => null,
}));

openTestShop();

const launch = {
  launchRoute: ERoute.TABS,
  routeAfterMaintenance: ERoute.TABS,
  isFirst: false,
  isCheckoutInRoot: false,
  linking: getLinking(),
  initialState: undefined,
  deferredState: undefined,
} as const;

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, left: 0, right: 0, bottom: 0 };

const App = ({ children }: PropsWithChildren) => (
  <StorageProvider>
    <FeatureFlagsProvider>
      <ApolloClientProvider>
        <Contexts>
          <SafeAreaProvider initialMetrics={{ frame, insets }}>
            <NavigationRoot launch={launch} isMaintenanceActive={false} />
          </SafeAreaProvider>
          {children}
        </Contexts>
      </ApolloClientProvider>
    </FeatureFlagsProvider>
  </StorageProvider>
);

const expectRoute = (route: { name: ERoute; params?: object }) =>
  waitFor(() => expect(navigationRef.current?.getCurrentRoute()).toMatchObject(route));

async function startAsGuest() {
  const { result } = renderHook(useCustomer, { wrapper: App });
  await expectRoute({ name: ERoute.HOME });
  return result.current;
}

const open = (name: string, params?: object) =>
  navigationRef.dispatch(CommonActions.navigate(name, params));

test('in development, an error names a screen that is not registered', async () => {
  await startAsGuest();
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  open('GiftCard');
  expect(logged).toHaveBeenCalledWith(expect.stringContaining("'GiftCard'"));
  logged.mockRestore();
});

const history = '/en-ca/account/order-history';
const returned = { orderId: 700010, orderDate: '', orderCurrency: 'CAD', itemsToReturn: [] };
const { RETURN_ORDER, RETURN_ORDER_SELECT_ITEMS, RETURN_ORDER_DETAILS } = ERoute;

test.each([
  {
    place: 'the wishlist',
    enter: () => openPath('/en-ca/account/wishlist'),
    next: { name: ERoute.WISHLIST_LANDING },
  },
  { place: 'the orders', enter: () => openPath(history), next: { name: ERoute.ORDER_HISTORY } },
  {
    place: 'the returns',
    enter: () => openPath(`${history}?tab=returns`),
    next: { name: ERoute.ORDER_HISTORY, params: { tab: 'returns' } },
  },
  // Customers become guests in the form for returns if their session ends.
  {
    place: 'the first step of a return',
    enter: () => open(RETURN_ORDER, { screen: RETURN_ORDER_SELECT_ITEMS, params: returned }),
    next: { name: ERoute.ORDER_HISTORY },
  },
  {
    place: 'the second step of a return',
    enter: () =>
      open(RETURN_ORDER, {
        screen: RETURN_ORDER_DETAILS,
        params: { screen: RETURN_ORDER_DETAILS, params: returned },
      }),
    next: { name: ERoute.ORDER_HISTORY },
  },
  {
    place: 'the checkout',
    enter: () => openCheckout({ skus: [], cartToken: undefined, isLoggedIn: false }),
    next: { name: ERoute.BAG },
  },
])('a guest in $place has to log in, and then sees $next.name', async ({ enter, next }) => {
  const { setLoginData } = await startAsGuest();
  enter();
  await expectRoute({ name: ERoute.LOGIN_REGISTER });
  const email = 'mina@korvel.example';
  const { token } = createSessionToken(1001, email, Date.now());
  setLoginData({ customerId: '1001', email, token });
  await expectRoute(next);
});
