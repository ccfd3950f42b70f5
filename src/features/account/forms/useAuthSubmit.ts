import { Variant } from '../../../base/toast';
import { useConnection } from '../../../base/useConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCustomer } from '../../../state/customer';
import { useAsyncAction } from '../../../state/useAsyncAction';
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
export const useAuthSubmit = <Values, Answer>(
  channel: NotificationsKey,
  { send, onSuccess, onFailure }: Attempt<Values, Answer>,
) => {
  const { t } = useTranslation();
  const isConnected = useConnection();
  const { isLoggedIn } = useCustomer();
  const { addNotification } = useNotification();
  const { run, isLoading } = useAsyncAction({
    async send(values: Values) {
      if (!isConnected) throw offline;
      return send(values);
    },
    onDone(answer, values) {
      // These forms are a guest's. By now the same guest may have logged in by another one.
      if (!isLoggedIn) onSuccess(answer, values);
    },
    onFailure(error, isStillOnScreen) {
      if (!isStillOnScreen || isLoggedIn) return;
      addNotification(channel, {
        variant: Variant.ERROR,
        message: error === offline ? t('error.noInternetConnection') : onFailure(error),
        ctaTitle: t('toast.dismiss'),
      });
    },
  });
  return { attempt: run, loading: isLoading };
};
