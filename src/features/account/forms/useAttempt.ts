import { Variant } from '../../../base/toast';
import { useConnection } from '../../../base/useConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import { useChange } from '../../../state/useChange';
import type { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';

type Attempt<Values, Answer> = {
  /** Only asks: nobody is logged in who has given up meanwhile. */
  send: (values: Values) => Promise<Answer>;
  onSuccess: (answer: Answer, values: Values) => void;
  /** Gives what the customer reads. */
  onFailure: (error: unknown) => string;
};

const offline = new Error('The phone has no connection');

/**
 * Sends what a form holds. Why it was not accepted stands in the channel; who has left the form has given
 * up, and hears of nothing.
 */
export const useAttempt = <Values, Answer>(
  channel: NotificationsKey,
  { send, onSuccess, onFailure }: Attempt<Values, Answer>,
) => {
  const { t } = useTranslation();
  const isConnected = useConnection();
  const { addNotification } = useNotification();
  const { change, isLoading } = useChange({
    async send(values: Values) {
      if (!isConnected) throw offline;
      return send(values);
    },
    onDone: onSuccess,
    onFailure(error, isHere) {
      if (!isHere) return;
      addNotification(channel, {
        variant: Variant.ERROR,
        message: error === offline ? t('error.noInternetConnection') : onFailure(error),
        ctaTitle: t('toast.dismiss'),
      });
    },
  });
  return { attempt: (values: Values) => void change(values), loading: isLoading };
};
