import { fakeRequest, fakeCall } from '../fake.web';
import { ignoringErrors } from '../ignoreErrors';
import { switches } from '../switches.web';
import type { Crashlytics } from './contract';

// Reset now, so that later starts don't report the same crash again.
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
