import type { ReactElement } from 'react';

import { ErrorBoundary } from '../ui/feedback/ErrorBoundary';
import { CoverableScreen } from './CoverableScreen';

type Screen = {
  children: ReactElement;
  route: { name: string; params?: unknown };
  navigation: { canGoBack(): boolean; goBack(): void };
};

/** Wraps every screen of every navigator, so that an error in one screen leaves the others working. */
export const screenLayout = ({ children, route, navigation }: Screen) => (
  <CoverableScreen>
    <ErrorBoundary
      name={route.name}
      resetKey={route.params}
      onBack={navigation.canGoBack() ? navigation.goBack : undefined}
    >
      {children}
    </ErrorBoundary>
  </CoverableScreen>
);
