import { useSyncExternalStore, type PropsWithChildren } from 'react';
import {
  SafeAreaFrameContext,
  SafeAreaProvider as PackageProvider,
} from 'react-native-safe-area-context';

import type { SafeAreaProviderComponent } from './contract';

const subscribe = (notify: () => void) => {
  window.addEventListener('resize', notify);
  return () => window.removeEventListener('resize', notify);
};
const readWidth = () => document.documentElement.offsetWidth;
const readHeight = () => document.documentElement.offsetHeight;

/** Follows the window's size, which the package measures only once. */
const WindowFrame = ({ children }: PropsWithChildren) => {
  const width = useSyncExternalStore(subscribe, readWidth);
  const height = useSyncExternalStore(subscribe, readHeight);
  return (
    <SafeAreaFrameContext.Provider value={{ x: 0, y: 0, width, height }}>
      {children}
    </SafeAreaFrameContext.Provider>
  );
};

export const SafeAreaProvider: SafeAreaProviderComponent = ({ children }) => (
  <PackageProvider>
    <WindowFrame>{children}</WindowFrame>
  </PackageProvider>
);
