import { useRef } from 'react';

import { useStableFunction } from '../../base/useStableFunction';
import type { AddressInput } from '../../data/commerce/generated';
import {
  useCreateAddressMutation,
  useDeleteAddressMutation,
  useUpdateAddressMutation,
} from '../../data/commerce/operations';
import { describeFailure } from '../../data/errors/describeFailure';
import { EErrorPath } from '../../data/errors/errorTypes';
import { getLoadFailureKey } from '../../data/errors/lostConnection';
import { useTranslation } from '../../i18n/useTranslation';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useFailureToast } from '../../ui/toasts/useFailureToast';
import { useOneAtATime } from '../../ui/toasts/useOneAtATime';
import { isCorrected, isCreated, readAddressBook, refetchQueries } from './addressBook';
import type { Address } from './savedAddresses';

type OnSaved = { onSuccess?: (address: Address) => void };

/** What can't be delivered to is saved all the same. The form closes with the answer. */
const useIncompleteToast = () => {
  const { t } = useTranslation();
  const { show } = useFailureToast(NotificationsKey.GLOBAL);
  return ({ isValidAddress }: Address) => {
    if (!isValidAddress) show(t('selectAddress.errorIncomplete'));
  };
};

export const useCreateAddress = ({ onSuccess }: OnSaved) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const failure = useFailureToast(NotificationsKey.NEW_SHIPPING_ADDRESS);
  const { run, isLoading } = useOneAtATime();
  const reportIncomplete = useIncompleteToast();
  const [create] = useCreateAddressMutation({ refetchQueries });

  const send = async (address: AddressInput) => {
    if (!customerId) throw failure.show();
    const variables = { customerId, address };
    const createAddress = await sendChange({
      name: `create address ${JSON.stringify(variables)}`,
      send: async () => (await create({ variables })).data?.createAddress,
      lookUp: async () =>
        (await readAddressBook(customerId)).findLast((saved) => isCreated(saved, address)),
    }).catch((error: unknown) => {
      throw failure.show(describeFailure(error, EErrorPath.ADDRESS, t));
    });
    onSuccess?.(createAddress);
    reportIncomplete(createAddress);
    return { data: { createAddress } };
  };
  /** Rejects with the message that the customer reads. */
  const addAddress = useStableFunction((address: AddressInput) => run(() => send(address)));
  return { addAddress, isLoading };
};

export const useUpdateAddressV2 = ({ onSuccess }: OnSaved) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const failure = useFailureToast(NotificationsKey.GLOBAL);
  const { run, isLoading } = useOneAtATime();
  const reportIncomplete = useIncompleteToast();
  const [update] = useUpdateAddressMutation({ refetchQueries });

  const send = async (addressId: number, addressParam: AddressInput) => {
    if (!customerId) return void failure.show();
    const variables = { customerId, addressId, addressParam };
    const saved = await sendChange({
      name: `update address ${JSON.stringify(variables)}`,
      send: async () => (await update({ variables })).data?.updateAddress,
      lookUp: async () =>
        (await readAddressBook(customerId)).find(
          (saved) => saved.id === addressId && isCorrected(saved, addressParam),
        ),
    }).catch(async (error: unknown) => {
      failure.show(t(getLoadFailureKey(error)));
      // It may have been refused because the address is gone.
      await readAddressBook(customerId).catch(() => {});
    });
    if (!saved) return;
    onSuccess?.(saved);
    reportIncomplete(saved);
  };
  /** Takes a whole saved address, too. */
  const updateAddress = useStableFunction(
    (addressId: number, address: AddressInput & Partial<Address> & { __typename?: string }) => {
      const { id: _id, isValidAddress: _isValid, __typename: _type, ...fields } = address;
      void run(() => send(addressId, fields));
    },
  );
  return { updateAddress, isLoading };
};

export const useDeleteAddressV2 = ({ onSuccess }: { onSuccess?: (addressId: number) => void }) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const failure = useFailureToast(NotificationsKey.GLOBAL);
  const { run, isLoading } = useOneAtATime();
  const [remove] = useDeleteAddressMutation();
  // Their rows are shown a moment longer.
  const deleted = useRef(new Set<number>());

  const send = async (addressId: number) => {
    if (!customerId || deleted.current.has(addressId)) return;
    const isDeleted = await sendChange({
      name: `delete address ${addressId}`,
      isOnceOnly: true,
      send: async () =>
        (await remove({ variables: { customerId, addressId } })).data?.deleteAddress || undefined,
      lookUp: async () =>
        (await readAddressBook(customerId)).every(({ id }) => id !== addressId) || undefined,
    }).catch((error: unknown) => void failure.show(t(getLoadFailureKey(error))));
    if (!isDeleted) return;
    deleted.current.add(addressId);
    onSuccess?.(addressId);
    await readAddressBook(customerId).catch(() => {});
  };
  const deleteAddress = useStableFunction((addressId: number) => void run(() => send(addressId)));
  return { deleteAddress, isLoading };
};
