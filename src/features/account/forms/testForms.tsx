import { NavigationRouteContext } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

import type { LoginRegisterRouteParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { TestNavigation } from '../../../state/testNavigation';
import { TestProviders } from '../../../state/testProviders';
import { SavedFiltersProvider } from '../../listing/savedFilters';

/**
 * A login screen that renders nothing, for tests of its forms. `navigation` records the calls of the forms.
 */
export function createTestScreen(params: LoginRegisterRouteParams) {
  const navigation = {
    goBack: jest.fn(),
    navigate: jest.fn(),
    setParams: jest.fn(),
    isFocused: () => true,
  };
  const Screen = ({ children }: PropsWithChildren) => (
    <TestProviders>
      <SavedFiltersProvider>
        <NavigationRouteContext.Provider
          value={{ key: 'login', name: ERoute.LOGIN_REGISTER, params }}
        >
          <TestNavigation navigation={navigation}>{children}</TestNavigation>
        </NavigationRouteContext.Provider>
      </SavedFiltersProvider>
    </TestProviders>
  );
  return { Screen, navigation };
}
