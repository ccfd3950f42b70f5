import { fakeCall } from '../fake.web';
import type { NativeAppMetrics } from './contract';

// The time until the app's first module runs. On phones, this is the native shell's part of the launch.
const launchTime = Math.round(performance.now());

export const nativeAppMetrics: NativeAppMetrics = {
  getNativeAppLaunchTime: fakeCall(
    'nativeAppMetrics.getNativeAppLaunchTime',
    (onTime: (milliseconds: number) => void) => onTime(launchTime),
  ),
};
