import { NavigationContext } from '@react-navigation/native';
import type { ComponentProps, PropsWithChildren } from 'react';

type Value = ComponentProps<typeof NavigationContext.Provider>['value'];

/** A screen whose navigation has these members alone. */
export const TestNavigation = ({
  navigation,
  children,
}: PropsWithChildren<{ navigation: object }>) => (
  <NavigationContext.Provider value={navigation as Value}>{children}</NavigationContext.Provider>
);
