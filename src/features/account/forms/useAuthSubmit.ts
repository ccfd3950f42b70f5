import { Variant } from '../../../base/toast';
import { useTranslation } from '../../../i18n/useTranslation';
import { network } from '../../../platform/network';
import { useCustomer } from '../../../state/customer';
import { useAsyncAction } from '../../../state/useAsyncAction';
import type { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';

type Attempt<Values, Answer> = {
  /**
   * Only sends the request. Log the customer in from `onSuccess`, which isn't called if the customer has left
   * the form.
   */
  send: (values: Values) => Promise<Answer>;
  onSuccess: (answer: Answer, values: Values) => void;
  /** Returns the message for the customer. */
  onFailure: (error: unknown) => string;
};

const offline = new Error('The phone has no connection');

/**
 * Sends a login, registration or password form. Errors appear in the `channel`. If the customer has left the
 * form, the answer is ignored.
 */
export const useAuthSubmit = <Values, Answer>(
  channel: NotificationsKey,
  { send, onSuccess, onFailure }: Attempt<Values, Answer>,
) => {
  const { t } = useTranslation();
  const { customerId, isLoggedIn } = useCustomer();
  const { addNotification } = useNotification();
  /** While the request was running, the customer may have logged in with another form. */
  const hasLoggedInSince = (sender: number | null) => isLoggedIn && customerId !== sender;
  const { run, isLoading } = useAsyncAction({
    async send(values: Values, _sender: number | null) {
      const { isConnected } = await network.state();
      if (!isConnected) throw offline;
      return send(values);
    },
    onDone(answer, values, sender) {
      if (!hasLoggedInSince(sender)) onSuccess(answer, values);
    },
    onFailure(error, isStillOnScreen, _values, sender) {
      if (!isStillOnScreen || hasLoggedInSince(sender)) return;
      addNotification(channel, {
        variant: Variant.ERROR,
        message: error === offline ? t('error.noInternetConnection') : onFailure(error),
        ctaTitle: t('toast.dismiss'),
      });
    },
  });
  return { attempt: (values: Values) => run(values, customerId), loading: isLoading };
};
