import { NativeModules } from 'react-native';

import type { NativeAppMetrics } from './contract';

// Older shells don't have this module.
const native: NativeAppMetrics | undefined = NativeModules.NativeAppMetricsBridge;

export const nativeAppMetrics: NativeAppMetrics = {
  getNativeAppLaunchTime: (onTime) => native?.getNativeAppLaunchTime(onTime),
};
