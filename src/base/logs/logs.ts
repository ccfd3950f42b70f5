import { monitoring } from '../../platform/monitoring';
import { buildLogContext, type LogDetails } from './logContext';
import { maskForMonitoring } from './masking';

type Level = 'info' | 'warn' | 'error';

function contextOf(details?: LogDetails | null) {
  try {
    return buildLogContext(details);
  } catch {
    // These details can't be read, so the log is sent without them.
    return buildLogContext();
  }
}

function send(level: Level, message: string, details?: LogDetails | null) {
  monitoring.log(level, maskForMonitoring(message), contextOf(details));
}

export const logDDInfo = (message: string, details?: LogDetails | null) =>
  send('info', message, details);

export const logDDWarn = (message: string, details?: LogDetails | null) =>
  send('warn', message, details);

export const logDDError = (message: string, details?: LogDetails | null) =>
  send('error', message, details);
