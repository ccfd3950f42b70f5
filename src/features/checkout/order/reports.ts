import type { ELogsAction, ELogsPath } from '../../../base/logs/logNames';
import type { UnknownRecord } from '../../../base/logs/unknownRecord';
import type { Variant } from '../../../base/toast';
import type { MessageKey } from '../../../i18n/messageKeys';
import type { NotificationsKey } from '../../../ui/toasts/notificationChannels';

export type ToastReport = {
  type: 'toast';
  /** "checkout" by default. */
  channel?: NotificationsKey;
  /** An error by default. */
  variant?: Variant;
  message: MessageKey;
  /** Fills the placeholder in `message`. */
  value?: string;
  /** The server's own text, shown instead of `message`. */
  text?: string;
  /** "toast.dismiss" by default. */
  button?: MessageKey;
  /** The button requests the draft again, with the newest values of the form. */
  asksAgain?: true;
};

export type LogReport = {
  type: 'log';
  level: 'info' | 'warn';
  message: string;
  path: ELogsPath;
  action?: ELogsAction;
  errorType?: string;
  extra?: UnknownRecord;
};

/** Messages to the customer, to monitoring and to the bag. */
export type Report =
  | ToastReport
  | LogReport
  | { type: 'goToBag' }
  /** The order may exist. Opens the bag, which shows a message about it. */
  | { type: 'mayBeOrdered' };
