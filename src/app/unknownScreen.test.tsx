import { act, render } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { openTestShop } from '../../local/testShop';
import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { getLinking } from '../navigation/links/linking';
import { NavigationRoot } from '../navigation/NavigationRoot';
import { navigationRef } from '../navigation/navigationRef';
import { ERoute } from '../navigation/routes';
import { StorageProvider } from '../state/storage';
import { Contexts } from './Contexts';

openTestShop();

const launch = {
  launchRoute: ERoute.MAINTENANCE,
  routeAfterMaintenance: ERoute.TABS,
  isFirst: false,
  isCheckoutInRoot: false,
  linking: getLinking(),
  initialState: undefined,
  deferredState: undefined,
} as const;

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, left: 0, right: 0, bottom: 0 };

test('in development, an error names a screen that is not registered', async () => {
  render(
    <StorageProvider>
      <FeatureFlagsProvider>
        <ApolloClientProvider>
          <Contexts>
            <SafeAreaProvider initialMetrics={{ frame, insets }}>
              <NavigationRoot launch={launch} isMaintenanceActive />
            </SafeAreaProvider>
          </Contexts>
        </ApolloClientProvider>
      </FeatureFlagsProvider>
    </StorageProvider>,
  );
  await act(async () => {});
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  act(() => navigationRef.dispatch({ type: 'NAVIGATE', payload: { name: 'GiftCard' } }));
  expect(logged).toHaveBeenCalledWith(expect.stringContaining("'GiftCard'"));
});
