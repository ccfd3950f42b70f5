import {
  NavigationContext,
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
} from '@react-navigation/native';
import type { ComponentProps, PropsWithChildren } from 'react';

import type { LoginRegisterRouteParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { TestHolders } from '../../../state/testHolders';
import { SavedFiltersProvider } from '../../listing/savedFilters';

/** A login screen that draws nothing, for tests of its forms. It records their calls. */
export function createTestScreen(params: LoginRegisterRouteParams) {
  const navigation = {
    goBack: jest.fn(),
    navigate: jest.fn(),
    setParams: jest.fn(),
    isFocused: () => true,
  };
  const value = navigation as unknown as NavigationProp<ParamListBase>;
  const Screen = ({ children }: PropsWithChildren) => (
    <TestHolders>
      <SavedFiltersProvider>
        <NavigationRouteContext.Provider
          value={{ key: 'login', name: ERoute.LOGIN_REGISTER, params }}
        >
          <NavigationContext.Provider
            value={value as ComponentProps<typeof NavigationContext.Provider>['value']}
          >
            {children}
          </NavigationContext.Provider>
        </NavigationRouteContext.Provider>
      </SavedFiltersProvider>
    </TestHolders>
  );
  return { Screen, navigation };
}
