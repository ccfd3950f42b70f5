import { NavigationContext } from '@react-navigation/native';
import type { ComponentProps, PropsWithChildren } from 'react';

type Value = ComponentProps<typeof NavigationContext.Provider>['value'];

/** Renders its children as on a screen whose `navigation` object has only the given members. */
export const TestNavigation = ({
  navigation,
  children,
}: PropsWithChildren<{ navigation: object }>) => (
  <NavigationContext.Provider value={navigation as Value}>{children}</NavigationContext.Provider>
);
