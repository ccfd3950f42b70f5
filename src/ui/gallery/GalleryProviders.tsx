import { NavigationContainer } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { CountryProvider } from '../../state/country';
import { useFontsReady } from '../fonts';
import { NotificationsProvider } from '../toasts/notifications';

/** Only the providers that components need, not all of the app's. */
export function GalleryProviders({ children }: { children: ReactNode }) {
  useFontsReady();
  return (
    <SafeAreaProvider>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <FeatureFlagsProvider>
          <CountryProvider>
            <NotificationsProvider>
              <NavigationContainer>{children}</NavigationContainer>
            </NotificationsProvider>
          </CountryProvider>
        </FeatureFlagsProvider>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}
