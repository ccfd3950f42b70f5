import { errorForLog } from './errorText';
import type { LogDetails } from './logContext';
import { logDDError, logDDInfo, logDDWarn } from './logs';

const logs = { info: logDDInfo, warn: logDDWarn, error: logDDError };

type FailureDetails = LogDetails & { level?: keyof typeof logs };

/**
 * Reports an error that was caught. `message` says what failed in the app; the error itself is added in
 * `extra`.
 */
export const logFailure = (
  message: string,
  error: unknown,
  { level = 'error', extra, ...details }: FailureDetails = {},
): void => logs[level](message, { ...details, extra: { ...extra, error: errorForLog(error) } });
