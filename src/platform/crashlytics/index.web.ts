import { fakeRequest, fakeCall } from '../fake.web';
import { ignoringErrors } from '../ignoreErrors';
import { switches } from '../switches.web';
import type { Crashlytics } from './contract';

// Reset at once, because only the first start after a crash reports the crash.
const { crashedBefore } = switches.current;
if (crashedBefore) switches.set({ crashedBefore: false });

export const crashlytics: Crashlytics = {
  log: ignoringErrors(fakeCall('crashlytics.log')),
  crash: fakeCall('crashlytics.crash', () => {
    switches.set({ crashedBefore: true });
    globalThis.location?.reload();
  }),
  didCrashOnPreviousExecution: fakeRequest(
    'crashlytics.didCrashOnPreviousExecution',
    () => crashedBefore,
  ),
};
