import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ReactElement } from 'react';

import { ErrorBoundary } from '../ui/feedback/ErrorBoundary';
import { ClosingSwipeProvider } from '../ui/layout/ScrollPriority';
import { CoverableScreen } from './CoverableScreen';

type Screen = {
  children: ReactElement;
  route: { key: string; name: string; params?: unknown };
  options: StackNavigationOptions | BottomTabNavigationOptions;
  navigation: {
    canGoBack(): boolean;
    goBack(): void;
    getState(): { routes: readonly { key: string }[] };
  };
};

/** The direction of the swipe that closes a screen. The first screen of a stack can't be closed. */
const getClosingSwipe = ({ route, options, navigation }: Omit<Screen, 'children'>) =>
  'gestureDirection' in options && navigation.getState().routes[0]?.key !== route.key
    ? options.gestureDirection
    : undefined;

/** Wraps every screen of every navigator, so that an error in one screen leaves the others working. */
export const screenLayout = ({ children, ...screen }: Screen) => (
  <CoverableScreen>
    <ErrorBoundary
      name={screen.route.name}
      resetKey={screen.route.params}
      onBack={screen.navigation.canGoBack() ? screen.navigation.goBack : undefined}
    >
      <ClosingSwipeProvider direction={getClosingSwipe(screen)}>{children}</ClosingSwipeProvider>
    </ErrorBoundary>
  </CoverableScreen>
);
