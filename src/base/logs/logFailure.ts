import { errorForLog } from './errorText';
import type { LogDetails } from './logContext';
import { logDDError, logDDInfo, logDDWarn } from './logs';

const logs = { info: logDDInfo, warn: logDDWarn, error: logDDError };

type FailureDetails = LogDetails & { level?: keyof typeof logs };

/** The one way to report an error that was caught: what went wrong for the app, then the error's own message. */
export const logFailure = (
  message: string,
  error: unknown,
  { level = 'error', extra, ...details }: FailureDetails = {},
): void => logs[level](message, { ...details, extra: { ...extra, error: errorForLog(error) } });
