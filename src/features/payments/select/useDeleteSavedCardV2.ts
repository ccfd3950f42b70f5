import { useState } from 'react';

import { useDeleteSavedCardMutation } from '../../../data/commerce/operations';
import { getLoadFailureKey } from '../../../data/errors/lostConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import { NotificationsKey } from '../../../state/notificationChannels';
import { useNotification } from '../../../state/notifications';
import { Variant } from '../../../state/toast';
import { useLatestRef } from '../../../state/useLatestRef';
import { timings } from '../../../ui/timings';
import { useCheckout } from '../../checkout/draftOrder';

/** The shop lists the card for a moment after it has deleted it. */
const UNTIL_THE_CARD_IS_GONE = timings.time100;

export const useDeleteSavedCardV2 = () => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  const [sendDeletion] = useDeleteSavedCardMutation();
  const [isLoading, setIsLoading] = useState(false);
  // The order may have changed by the time that the shop answers.
  const latest = useLatestRef(useCheckout());

  const fail = (error?: unknown) => {
    setIsLoading(false);
    addNotification(NotificationsKey.GLOBAL, {
      variant: Variant.ERROR,
      message: t(getLoadFailureKey(error)),
      ctaTitle: t('toast.dismiss'),
    });
  };

  const deleteSavedCard = (savedCardId: string, onSuccess?: () => void) => {
    setIsLoading(true);
    return sendDeletion({ variables: { savedCardId } }).then(({ data }) => {
      if (data?.deleteSavedCard !== true) {
        fail();
        return;
      }
      if (latest.current.savedCardId === savedCardId) latest.current.resetPayment();
      setTimeout(() => {
        latest.current.refetchSavedCards();
        onSuccess?.();
        setIsLoading(false);
      }, UNTIL_THE_CARD_IS_GONE);
    }, fail);
  };

  return { deleteSavedCard, isLoading };
};
