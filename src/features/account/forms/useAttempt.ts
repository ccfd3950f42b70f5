import { useRef, useState } from 'react';

import { Variant } from '../../../base/toast';
import { useConnection } from '../../../base/useConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import type { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';

type Attempt<Answer> = {
  send: () => Promise<Answer>;
  onSuccess: (answer: Answer) => void;
  onFailure: (error: unknown) => void;
};

/** Sends what a form holds, one attempt at a time. Why it was not accepted stands in the channel. */
export const useAttempt = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const isConnected = useConnection();
  const { addNotification, withdrawReports } = useNotification();
  const [loading, setLoading] = useState(false);
  const isUnderWay = useRef(false);

  const showFailure = (message: string) => {
    addNotification(channel, {
      variant: Variant.ERROR,
      message,
      ctaTitle: t('toast.dismiss'),
    });
  };

  const attempt = async <Answer>({ send, onSuccess, onFailure }: Attempt<Answer>) => {
    // The loading overlay appears with the next render; a second tap may come before it.
    if (isUnderWay.current) return;
    withdrawReports();
    if (!isConnected) {
      showFailure(t('error.noInternetConnection'));
      return;
    }
    isUnderWay.current = true;
    setLoading(true);
    const end = await send().then(
      (answer) => () => onSuccess(answer),
      (error: unknown) => () => onFailure(error),
    );
    isUnderWay.current = false;
    setLoading(false);
    end();
  };

  return { attempt, loading, showFailure };
};
