import type { Fields } from '../../../base/logs/fields';
import type { ELogsAction, ELogsPath } from '../../../base/logs/logNames';
import type { Variant } from '../../../base/toast';
import type { MessageKey } from '../../../i18n/messageKeys';
import type { NotificationsKey } from '../../../ui/toasts/notificationChannels';

export type ToastReport = {
  type: 'toast';
  /** "checkout" when it is left out. */
  channel?: NotificationsKey;
  /** An error when it is left out. */
  variant?: Variant;
  message: MessageKey;
  /** Fills the message's placeholder. */
  value?: string;
  /** The server's own text for the customer, in place of the message. */
  text?: string;
  /** "toast.dismiss" when it is left out. */
  button?: MessageKey;
  /** The button asks for the draft order again, from the form as it then is. */
  asksAgain?: true;
};

export type LogReport = {
  type: 'log';
  level: 'info' | 'warn';
  message: string;
  path: ELogsPath;
  action?: ELogsAction;
  errorType?: string;
  extra?: Fields;
};

/** What customer, monitoring and bag are notified of. */
export type Report =
  | ToastReport
  | LogReport
  | { type: 'goToBag' }
  /** Nobody knows whether the order exists. The customer reads so in the bag, which is read anew. */
  | { type: 'mayBeOrdered' };
