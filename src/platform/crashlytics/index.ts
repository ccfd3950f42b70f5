import {
  crash,
  didCrashOnPreviousExecution,
  getCrashlytics,
  log,
} from '@react-native-firebase/crashlytics';

import { ignoringErrors } from '../ignoreErrors';
import type { Crashlytics } from './contract';

export const crashlytics: Crashlytics = {
  log: ignoringErrors((line) => log(getCrashlytics(), line)),
  crash: () => crash(getCrashlytics()),
  didCrashOnPreviousExecution: async () => didCrashOnPreviousExecution(getCrashlytics()),
};
