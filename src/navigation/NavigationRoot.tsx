import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { firstPicture } from '../features/home/firstPicture';
import { useAppStartUpTimeMetric } from '../telemetry/launchMetric';
import { styleVariables } from '../ui/styleVariables';
import { CheckoutPlaceProvider } from './checkoutPlace';
import { IgnoreDoubleTaps } from './IgnoreDoubleTaps';
import { overlayScreens, tabScreens } from './lazyScreens';
import { useIncomingLinks } from './links/useIncomingLinks';
import { navigationRef } from './navigationRef';
import { RootStack } from './RootStack';
import { ERoute } from './routes';
import { useBrowserBack } from './useBrowserBack';
import type { Launch } from './useLaunch';
import { useMaintenanceScreen } from './useMaintenanceScreen';
import { useNavigator } from './useNavigator';
import { preloadSequentially } from './usePreloadScreens';

/** Transparent in browsers: the previous screen stays visible until the new one is rendered. */
const background = Platform.OS === 'web' ? 'transparent' : styleVariables.$backgroundColorDefault;
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background } };

/** Loads the screens that most customers open from the home page, as soon as that page shows a picture. */
const useEarlyScreens = (): void =>
  useEffect(() => {
    const preload = () =>
      void preloadSequentially([
        tabScreens[ERoute.PRODUCT_LISTING],
        tabScreens[ERoute.PRODUCT_DETAIL],
        overlayScreens[ERoute.BAG],
        tabScreens[ERoute.PROFILE],
        overlayScreens[ERoute.SEARCH],
      ]);
    if (firstPicture.hasArrived()) preload();
    return firstPicture.subscribe(preload);
  }, []);

type Props = { launch: Launch; isMaintenanceActive: boolean };

export const NavigationRoot = ({ launch, isMaintenanceActive }: Props) => {
  const { onAppLaunchEnd } = useAppStartUpTimeMetric();
  const [isReady, setIsReady] = useState(false);
  const { handleReadyNavigator, handleStateChange, unhandledActionHandler } = useNavigator(launch);
  useMaintenanceScreen(isMaintenanceActive, isReady, launch.routeAfterMaintenance);
  useIncomingLinks(launch, { isReady, isMaintenanceActive });
  useEarlyScreens();

  const { launchRoute, isCheckoutInRoot } = launch;
  useEffect(() => {
    // The home screen reports the end of the launch itself, once it has something to show.
    if (launchRoute !== ERoute.TABS) onAppLaunchEnd(launchRoute);
  }, [launchRoute, onAppLaunchEnd]);

  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }}
      initialState={launch.initialState}
      // `useIncomingLinks` opens links, on phones and in browsers alike. React Navigation only reads the
      // paths.
      linking={{ ...launch.linking, enabled: false }}
      onReady={() => {
        handleReadyNavigator();
        setIsReady(true);
      }}
      onStateChange={handleStateChange}
      // In development, React Navigation's own error names the screen that isn't registered.
      onUnhandledAction={__DEV__ ? undefined : unhandledActionHandler}
      theme={theme}
    >
      {isReady && <BackButton />}
      <IgnoreDoubleTaps>
        <CheckoutPlaceProvider value={{ isInRoot: isCheckoutInRoot }}>
          <RootStack initialRouteName={launchRoute} />
        </CheckoutPlaceProvider>
      </IgnoreDoubleTaps>
    </NavigationContainer>
  );
};

const BackButton = () => {
  useBrowserBack();
  return null;
};
