import { ELogsPath } from '../../../base/logs/logNames';
import type { ServerError } from '../../../data/errors/serverErrors';
import { findRefusal, textOf, type RecoveryAction, type Situation } from './refusals';
import type { LogReport, ToastReport } from './reports';

type ClassifiedError = {
  reports: readonly (LogReport | ToastReport)[];
  recovery: RecoveryAction | undefined;
  isHandled: boolean;
};

/** Decides what is logged and shown after a refusal, and how the app recovers from it. */
export function classifyOrderError(
  situation: Situation,
  error: ServerError,
  { paymentMethod, tokenizer }: { paymentMethod?: string; tokenizer?: string },
): ClassifiedError {
  const { log, toast, recovery, isHandled = false } = findRefusal(situation, error);
  const { errorType, errorMessage } = error;
  const reports: (LogReport | ToastReport)[] = [];
  if (log) {
    const { level = 'info', message, action, namesMethod } = log;
    const written = typeof message === 'function' ? message(error) : message;
    reports.push({
      type: 'log',
      level,
      message: written ?? errorMessage ?? errorType ?? '',
      path: situation === 'confirming' ? ELogsPath.ConfirmOrder : ELogsPath.PlaceOrder,
      action,
      errorType,
      extra: namesMethod || situation === 'placing' ? { paymentMethod, tokenizer } : { tokenizer },
    });
  }
  if (toast) {
    const { isQuoted, value, ...shown } = toast;
    const text = isQuoted && textOf(error, 'userMessage');
    reports.push({ type: 'toast', ...shown, value: value?.(error), text: text || undefined });
  }
  return { reports, recovery, isHandled };
}
