/*
 * Creates, updates and deletes saved addresses. Each hook gives `useAsyncAction` a `send`
 * function, which passes two steps to `sendChange`: the mutation, and a `lookUp` that searches a
 * freshly read address book for the result. That way the shop's own data can settle what became of
 * a change whose answer was lost. Both steps give undefined if they can't confirm the change.
 * Failures end in a toast, and successes reach `onSuccess`.
 */
import { useRef } from 'react';

import type { AddressInput } from '../../data/commerce/generated';
import {
  useCreateAddressMutation,
  useDeleteAddressMutation,
  useUpdateAddressMutation,
} from '../../data/commerce/operations';
import { describeFailure } from '../../data/errors/describeFailure';
import { EErrorPath } from '../../data/errors/errorTypes';
import { getFailureMessageKey } from '../../data/errors/networkError';
import { useTranslation } from '../../i18n/useTranslation';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { useAsyncAction } from '../../state/useAsyncAction';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useFailureToast } from '../../ui/toasts/useFailureToast';
import { isCorrected, isCreated, readAddressBook, refetchAddressBook } from './addressBook';
import { type Address, useGetAddresses } from './savedAddresses';

/** `onSuccess` is called only if the same customer is still on the same screen. */
type OnSaved = { onSuccess?: (address: Address) => void };

/**
 * The shop also saves an incomplete address. The form closes as usual, so a global toast has to say what is
 * wrong.
 */
const useSavedAddress = ({ onSuccess }: OnSaved) => {
  const { t } = useTranslation();
  const { show } = useFailureToast(NotificationsKey.GLOBAL);
  return (saved: Address) => {
    onSuccess?.(saved);
    if (!saved.isValidAddress) show(t('selectAddress.errorIncomplete'), true, '');
  };
};

/**
 * Thrown before any request is made, by creating and updating alike.
 */
const noCustomer = new Error('Only a customer has an address book');

export const useCreateAddress = (options: OnSaved) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const failure = useFailureToast(NotificationsKey.NEW_SHIPPING_ADDRESS);
  // Apollo calls `onCompleted` only after a mutation without errors. If the answer is lost, the
  // list is read by `lookUp` instead.
  const [create] = useCreateAddressMutation({ onCompleted: refetchAddressBook });
  const onDone = useSavedAddress(options);

  const { run: addAddress, isLoading } = useAsyncAction({
    async send(address: AddressInput) {
      if (!customerId) throw noCustomer;
      const variables = { customerId, address };
      // The name contains the whole input: pressing again with an unchanged form gives the same
      // name, and any edited field gives another.
      return sendChange({
        name: `create address ${JSON.stringify(variables)}`,
        send: async () => (await create({ variables })).data?.createAddress,
        // The new id is unknown without an answer, so the address is recognised by its content. If
        // several match, the last one is taken, and if none does, the result is undefined.
        lookUp: async () =>
          (await readAddressBook(customerId)).filter((saved) => isCreated(saved, address)).at(-1),
      });
    },
    onDone,
    onFailure: (error, isStillOnScreen, { address1 }) =>
      failure.show(
        describeFailure(error, EErrorPath.ADDRESS, t),
        isStillOnScreen,
        t('selectAddress.addNewAddress'),
        address1,
      ),
  });
  return { addAddress, isLoading };
};

export const useUpdateAddressV2 = (options: OnSaved) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const failure = useFailureToast(NotificationsKey.GLOBAL);
  const [update] = useUpdateAddressMutation({ onCompleted: refetchAddressBook });
  const onDone = useSavedAddress(options);

  const { run: updateAddress, isLoading } = useAsyncAction({
    /** `address` may be a saved address. The members that the mutation doesn't accept are removed. */
    async send(
      addressId: number,
      address: AddressInput & Partial<Address> & { __typename?: string },
    ) {
      if (!customerId) throw noCustomer;
      // The id travels separately as `addressId`. The remaining members are both sent and compared
      // in `lookUp`.
      const { id: _id, isValidAddress: _isValid, __typename: _type, ...addressParam } = address;
      const variables = { customerId, addressId, addressParam };
      return sendChange({
        name: `update address ${JSON.stringify(variables)}`,
        send: async () => (await update({ variables })).data?.updateAddress,
        // The id alone proves nothing, because the address existed before. Only the new content
        // shows that the update was made.
        lookUp: async () =>
          (await readAddressBook(customerId)).find(
            (saved) => saved.id === addressId && isCorrected(saved, addressParam),
          ),
      }).catch(async (error: unknown) => {
        // Refetches the list, in case the address no longer exists.
        await readAddressBook(customerId).catch(() => {});
        // Passes on the error of the update. A failure of the read above is swallowed, so it can't
        // replace the actual reason.
        throw error;
      });
    },
    onDone,
    onFailure: (error, isStillOnScreen, _id, { address1 }) =>
      failure.show(
        t(getFailureMessageKey(error)),
        isStillOnScreen,
        t('selectAddress.edit'),
        address1,
      ),
  });
  return { updateAddress, isLoading };
};

export const useDeleteAddressV2 = ({ onSuccess }: { onSuccess?: (addressId: number) => void }) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const { addresses } = useGetAddresses();
  const failure = useFailureToast(NotificationsKey.GLOBAL);
  // Has no `onCompleted`, because `send` reads the address book itself after the deletion.
  const [remove] = useDeleteAddressMutation();
  // The rows of deleted addresses stay visible for a moment, and must not be deleted again.
  const deleted = useRef(new Set<number>());

  const { run: deleteAddress, isLoading } = useAsyncAction({
    async send(addressId: number) {
      // Returning false ends the call without a request, and `onDone` then skips `onSuccess`.
      if (!customerId || deleted.current.has(addressId)) return false;
      await sendChange({
        name: `delete address ${addressId}`,
        lookUpRefusals: true,
        // Turns false and null into undefined, so an answer that doesn't confirm the deletion
        // counts as no result.
        send: async () =>
          (await remove({ variables: { customerId, addressId } })).data?.deleteAddress || undefined,
        // True once the id is gone. This also holds for an empty list, so deleting the last
        // address is recognised.
        lookUp: async () =>
          (await readAddressBook(customerId)).every(({ id }) => id !== addressId) || undefined,
      });
      // Noted before the list is read, so the id stays blocked even if that read fails. The
      // deletion itself has succeeded, so the failed read is ignored.
      deleted.current.add(addressId);
      await readAddressBook(customerId).catch(() => {});
      return true;
    },
    onDone: (isDeleted, addressId) => isDeleted && onSuccess?.(addressId),
    onFailure: (error, isStillOnScreen, addressId) =>
      failure.show(
        t(getFailureMessageKey(error)),
        isStillOnScreen,
        t('selectAddress.delete'),
        addresses?.find(({ id }) => id === addressId)?.address1,
      ),
  });
  return { deleteAddress, isLoading };
};
