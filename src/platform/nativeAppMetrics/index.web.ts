import { fakeCall } from '../fake.web';
import type { NativeAppMetrics } from './contract';

// From opening the page to running the app's first modules: what a shell does before the app.
const launchTime = Math.round(performance.now());

export const nativeAppMetrics: NativeAppMetrics = {
  getNativeAppLaunchTime: fakeCall(
    'nativeAppMetrics.getNativeAppLaunchTime',
    (onTime: (milliseconds: number) => void) => onTime(launchTime),
  ),
};
