import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { firstPicture } from '../features/home/firstPicture';
import { useAppStartUpTimeMetric } from '../telemetry/launchMetric';
import { styleVariables } from '../ui/styleVariables';
import { CheckoutPlaceProvider } from './checkoutPlace';
import { overlayScreens, tabScreens } from './lazyScreens';
import { useIncomingLinks } from './links/useIncomingLinks';
import { navigationRef } from './navigationRef';
import { RootStack } from './RootStack';
import { ERoute } from './routes';
import { IgnoreDoubleTaps } from './IgnoreDoubleTaps';
import { useBrowserBack } from './useBrowserBack';
import type { Launch } from './useLaunch';
import { useMaintenanceScreen } from './useMaintenanceScreen';
import { useNavigator } from './useNavigator';
import { preloadSequentially } from './usePreloadScreens';

/** In a browser a screen that isn't drawn yet shows the last one. */
const background = Platform.OS === 'web' ? 'transparent' : styleVariables.$backgroundColorDefault;
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background } };

/**
 * Where most customers go from the home page: the modules load as soon as it has a picture, so that
 * the screens are there when they are opened.
 */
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
    // The home screen reports for itself, when it has something to show.
    if (launchRoute !== ERoute.TABS) onAppLaunchEnd(launchRoute);
  }, [launchRoute, onAppLaunchEnd]);

  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }}
      initialState={launch.initialState}
      // The links are followed here, the same way on phones and in the browser; the kit only reads the paths.
      linking={{ ...launch.linking, enabled: false }}
      onReady={() => {
        handleReadyNavigator();
        setIsReady(true);
      }}
      onStateChange={handleStateChange}
      onUnhandledAction={unhandledActionHandler}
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
