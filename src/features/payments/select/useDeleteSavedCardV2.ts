import { useLatestRef } from '../../../base/useLatestRef';
import { getClients } from '../../../data/clients/getClients';
import { GetSavedCardsDocument } from '../../../data/commerce/generated';
import { useDeleteSavedCardMutation } from '../../../data/commerce/operations';
import { getLoadFailureKey } from '../../../data/errors/lostConnection';
import { useTranslation } from '../../../i18n/useTranslation';
import { sendChange } from '../../../session/sendChange';
import { useCustomer } from '../../../state/customer';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useFailureToast } from '../../../ui/toasts/useFailureToast';
import { useOneAtATime } from '../../../ui/toasts/useOneAtATime';
import { useCheckout } from '../../checkout/draftOrder';

/** The shop lists the card for a moment after it has deleted it. */
const untilTheCardIsGone = () => new Promise((resolve) => setTimeout(resolve, timings.time100));

const isGone = async (customerId: number, savedCardId: string) => {
  await untilTheCardIsGone();
  const answer = await getClients().appSyncClient?.query({
    query: GetSavedCardsDocument,
    variables: { customerId },
    fetchPolicy: 'network-only',
    context: { queryDeduplication: false },
  });
  const cards = answer?.data?.getSavedCards;
  if (!cards) throw new Error('The shop has answered without the saved cards');
  return cards.every(({ id }) => id !== savedCardId);
};

export const useDeleteSavedCardV2 = () => {
  const { t } = useTranslation();
  const customerId = useCustomer().customerId ?? 0;
  const failure = useFailureToast(NotificationsKey.GLOBAL);
  const [sendDeletion] = useDeleteSavedCardMutation();
  const { run, isLoading } = useOneAtATime();
  // The order may have changed by the time that the shop answers.
  const latest = useLatestRef(useCheckout());

  const send = async (savedCardId: string, onSuccess?: () => void) => {
    const isDeleted = await sendChange({
      name: `delete card ${savedCardId}`,
      isOnceOnly: true,
      send: async () =>
        (await sendDeletion({ variables: { savedCardId } })).data?.deleteSavedCard || undefined,
      lookUp: async () => (await isGone(customerId, savedCardId)) || undefined,
    }).catch((error: unknown) => void failure.show(t(getLoadFailureKey(error)), true, ''));
    if (!isDeleted) return;
    if (latest.current.savedCardId === savedCardId) latest.current.resetPayment();
    await untilTheCardIsGone();
    latest.current.refetchSavedCards();
    onSuccess?.();
  };

  return {
    deleteSavedCard: (savedCardId: string, onSuccess?: () => void) =>
      run(() => send(savedCardId, onSuccess)),
    isLoading,
  };
};
