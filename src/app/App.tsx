import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { maskForMonitoring, maskValues } from '../base/logs/masking';
import { toRecord } from '../base/logs/unknownRecord';
import { QuentaModule } from '../base/quenta/quentaModule';
import { FeatureFlagsProvider } from '../base/settings/featureFlags';
import { settings } from '../base/settings/settings';
import { ApolloClientProvider } from '../data/clients/ApolloClientProvider';
import { Prefetch } from '../features/home/Prefetch';
import { PushNotificationsHandler } from '../features/onboarding/PushNotificationsHandler';
import { Navigator } from '../navigation/Navigator';
import { deviceInfo } from '../platform/deviceInfo';
import { monitoring } from '../platform/monitoring';
import { SafeAreaProvider } from '../platform/safeArea';
import { StatusBarView } from '../platform/statusBarView';
import { SessionRenewalProvider } from '../session/SessionRenewalProvider';
import { StorageProvider } from '../state/storage';
import { createStyles } from '../ui/createStyles';
import { ErrorBoundary } from '../ui/feedback/ErrorBoundary';
import { useFontsReady } from '../ui/fonts';
import { GridOverlay } from '../ui/layout/GridOverlay';
import { NotificationsGlobal } from '../ui/toasts/NotificationsGlobal';
import { Contexts } from './Contexts';
import { buildMonitoringConfiguration } from './monitoringConfiguration';
import { useFollowDeviceLanguage } from './useFollowDeviceLanguage';
import { useStartUpTelemetry } from './useStartUpTelemetry';
// Imported so that they listen from the start: links and notifications may arrive before a component reads
// them.
import '../features/onboarding/pushModule';
import '../navigation/links/incomingLinks';
import '../platform/paymentRedirects';

QuentaModule.trackLaunchPerformance('AppLoading');

const monitoringConfiguration = buildMonitoringConfiguration(settings, deviceInfo.platform);
const mask = { text: maskForMonitoring, fields: (fields: object) => toRecord(maskValues(fields)) };

const Shop = () => {
  useStartUpTelemetry();
  useFollowDeviceLanguage();
  const areFontsReady = useFontsReady();
  return (
    <monitoring.MonitoringProvider configuration={monitoringConfiguration} mask={mask}>
      <GestureHandlerRootView style={styles.screen}>
        <StorageProvider>
          <FeatureFlagsProvider>
            <ApolloClientProvider>
              <SessionRenewalProvider>
                <Contexts>
                  <SafeAreaProvider>
                    <StatusBarView
                      barStyle="dark-content"
                      backgroundColor="transparent"
                      translucent
                    />
                    <NotificationsGlobal />
                    <PushNotificationsHandler />
                    {areFontsReady ? <Navigator /> : null}
                    <Prefetch />
                    <GridOverlay />
                  </SafeAreaProvider>
                </Contexts>
              </SessionRenewalProvider>
            </ApolloClientProvider>
          </FeatureFlagsProvider>
        </StorageProvider>
      </GestureHandlerRootView>
    </monitoring.MonitoringProvider>
  );
};

/** Catches errors outside of the screens and offers a retry. Each screen has its own `ErrorBoundary`. */
export const App = () => (
  <ErrorBoundary name="App">
    <Shop />
  </ErrorBoundary>
);

const styles = createStyles({ screen: { flex: 1 } });
