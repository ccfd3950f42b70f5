import { quiet } from '../quietly';
import { asked, recorded } from '../standIn.web';
import { switches } from '../switches.web';
import type { Crashlytics } from './contract';

// A crash is known to the next start, and to that one only.
const { crashedBefore } = switches.current;
if (crashedBefore) switches.set({ crashedBefore: false });

export const crashlytics: Crashlytics = {
  log: quiet(recorded('crashlytics.log')),
  crash: recorded('crashlytics.crash', () => {
    switches.set({ crashedBefore: true });
    globalThis.location?.reload();
  }),
  didCrashOnPreviousExecution: asked(
    'crashlytics.didCrashOnPreviousExecution',
    () => crashedBefore,
  ),
};
