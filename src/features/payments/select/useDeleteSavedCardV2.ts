/*
 * Deletes a saved card at the shop and then takes it out of Apollo's cache. The mutation goes
 * through `sendChange`, which gets `isGone` as the way to find out what happened if the answer
 * doesn't tell. The cache is touched only after that has succeeded, and then the caller's
 * `onSuccess` runs; a failure becomes a toast.
 */
import { getClients } from '../../../data/clients/getClients';
import { GetSavedCardsDocument } from '../../../data/commerce/generated';
import { useDeleteSavedCardMutation } from '../../../data/commerce/operations';
import { getFailureMessageKey } from '../../../data/errors/networkError';
import { useTranslation } from '../../../i18n/useTranslation';
import { sendChange } from '../../../session/sendChange';
import { useCustomer } from '../../../state/customer';
import { useAsyncAction } from '../../../state/useAsyncAction';
import { timings } from '../../../ui/timings';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useFailureToast } from '../../../ui/toasts/useFailureToast';
import { useCheckout } from '../../checkout/checkout';
import { lastDigitsDisplay } from '../paymentDisplay';

/**
 * Checks whether the card has been deleted. The shop still lists a deleted card for a moment, so this waits
 * first.
 */
const isGone = async (customerId: number, savedCardId: string) => {
  await new Promise((resolve) => setTimeout(resolve, timings.time100));
  // The list must be read afresh: 'network-only' skips the cached one, and without deduplication
  // the query can't share a request that left before the deletion.
  const answer = await getClients().appSyncClient?.query({
    query: GetSavedCardsDocument,
    variables: { customerId },
    fetchPolicy: 'network-only',
    context: { queryDeduplication: false },
  });
  const cards = answer?.data?.getSavedCards;
  // Without a list nothing is known about the card, so this throws instead of reporting it as
  // deleted.
  if (!cards) throw new Error('The shop has answered without the saved cards');
  return cards.every(({ id }) => id !== savedCardId);
};

/** Removes the card from Apollo's cache. If the order used the card, the checkout then deselects it. */
const takeFromLists = (savedCardId: string) =>
  getClients().appSyncClient?.cache.evict({ id: `SavedCard:${savedCardId}` });

export const useDeleteSavedCardV2 = () => {
  const { t } = useTranslation();
  const customerId = useCustomer().customerId ?? 0;
  const failureToast = useFailureToast(NotificationsKey.GLOBAL);
  const [sendDeletion] = useDeleteSavedCardMutation();
  const { savedCards } = useCheckout();

  const { run, isLoading } = useAsyncAction({
    async send(savedCardId: string, _onSuccess?: () => void) {
      // Refusals are looked up too, because "Card not found" can mean that the card is already
      // deleted.
      await sendChange({
        name: `delete card ${savedCardId}`,
        lookUpRefusals: true,
        // Null or false becomes undefined here and in `lookUp`, so neither passes for a completed
        // deletion.
        send: async () =>
          (await sendDeletion({ variables: { savedCardId } })).data?.deleteSavedCard || undefined,
        lookUp: async () => (await isGone(customerId, savedCardId)) || undefined,
      });
      takeFromLists(savedCardId);
      // This runs on after `send` has finished. The query writes its answer to the cache, so a
      // shop that still lists the card would bring it back; it is then evicted again. An error is
      // ignored, because the deletion itself has succeeded.
      isGone(customerId, savedCardId).then(
        (isTakenForGood) => isTakenForGood || takeFromLists(savedCardId),
        () => {},
      );
    },
    onDone: (_answer, _savedCardId, onSuccess) => onSuccess?.(),
    onFailure(failure, isStillOnScreen, savedCardId) {
      const card = savedCards?.find(({ id }) => id === savedCardId);
      const cardNumber = lastDigitsDisplay(card?.obfuscatedCardNumber);
      failureToast.show(
        t(getFailureMessageKey(failure)),
        isStillOnScreen,
        t('paymentMethod.delete'),
        cardNumber,
      );
    },
  });
  return {
    deleteSavedCard: (savedCardId: string, onSuccess?: () => void) => run(savedCardId, onSuccess),
    isLoading,
  };
};
