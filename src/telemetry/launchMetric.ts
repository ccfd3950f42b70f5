import { AppState } from 'react-native';

import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey } from '../base/storage/storedState';
import type { ERoute } from '../navigation/routes';
import { clock } from '../platform/clock';
import { deviceInfo } from '../platform/deviceInfo';
import { ignoreErrors } from '../platform/ignoreErrors';
import { monitoring } from '../platform/monitoring';
import { nativeAppMetrics } from '../platform/nativeAppMetrics';

// Kept in memory, because the first screen may appear before the store has answered.
let startedAt = 0;
let nativeLaunchTime = 0;

function keepStart(moment: number) {
  startedAt = moment;
  void persistStoredKey(ELocalStorageKey.APP_LAUNCH_START_TIME, moment);
}

const operations = {
  onAppLaunchStart() {
    keepStart(clock.now());
    void ignoreErrors(() =>
      nativeAppMetrics.getNativeAppLaunchTime((milliseconds) => {
        nativeLaunchTime = milliseconds;
      }),
    );
  },

  /** Reports the launch time and the first screen. Later calls in the same launch do nothing. */
  onAppLaunchEnd(firstScreen: ERoute) {
    if (!startedAt) return;
    const startUpTime = clock.now() - startedAt;
    keepStart(0);
    monitoring.addAction('app_react_native_launch', {
      device_id: deviceInfo.uniqueId,
      app_state: AppState.currentState,
      app_start_up_time: startUpTime,
      initial_screen: firstScreen,
      ...(nativeLaunchTime ? { native_app_launch_time: nativeLaunchTime } : {}),
    });
  },
};

export const useAppStartUpTimeMetric = () => operations;
