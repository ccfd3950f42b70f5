import { getClients } from '../../data/clients/getClients';
import type { AddressInput } from '../../data/commerce/generated';
import {
  useCreateAddressMutation,
  useDeleteAddressMutation,
  useUpdateAddressMutation,
} from '../../data/commerce/operations';
import { describeFailure } from '../../data/errors/describeFailure';
import { EErrorPath } from '../../data/errors/errorTypes';
import { isOutcomeUnknown } from '../../data/errors/unknownOutcome';
import { getLoadFailureKey } from '../../data/errors/lostConnection';
import { useTranslation } from '../../i18n/useTranslation';
import { useCustomer } from '../../state/customer';
import { NotificationsKey } from '../../state/notificationChannels';
import { useNotification } from '../../state/notifications';
import { Variant } from '../../state/toast';
import { useStableFunction } from '../../state/useStableFunction';
import type { Address } from './savedAddresses';

type OnSaved = { onSuccess?: (address: Address | undefined) => void };

/** The address book is part of the customer's record. */
const refetchQueries = ['getCustomer'];

/** The change may have reached the shop: the book is read anew, and the customer sees. */
const readAfter = (error: unknown) => {
  if (isOutcomeUnknown(error)) {
    getClients().appSyncClient?.refetchQueries({ include: refetchQueries });
  }
};

const useErrorToast = (channel: NotificationsKey) => {
  const { t } = useTranslation();
  const { addNotification } = useNotification();
  return (message = t('error.internalError')) => {
    addNotification(channel, { variant: Variant.ERROR, message, ctaTitle: t('toast.dismiss') });
    return message;
  };
};

export const useCreateAddress = ({ onSuccess }: OnSaved) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const showError = useErrorToast(NotificationsKey.NEW_SHIPPING_ADDRESS);
  const [create, { loading: isLoading }] = useCreateAddressMutation({ refetchQueries });

  /** Rejects with the message that the customer reads. */
  const addAddress = useStableFunction(async (address: AddressInput) => {
    if (!customerId) throw showError();
    const result = await create({ variables: { customerId, address } }).catch((error: unknown) => {
      readAfter(error);
      throw showError(describeFailure(error, EErrorPath.ADDRESS, t));
    });
    onSuccess?.(result.data?.createAddress ?? undefined);
    return result;
  });
  return { addAddress, isLoading };
};

export const useUpdateAddressV2 = ({ onSuccess }: OnSaved) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const showError = useErrorToast(NotificationsKey.GLOBAL);
  const [update, { loading: isLoading }] = useUpdateAddressMutation({ refetchQueries });

  const send = async (addressId: number, addressParam: AddressInput) => {
    if (!customerId) return void showError();
    await update({ variables: { customerId, addressId, addressParam } }).then(
      ({ data }) => onSuccess?.(data?.updateAddress ?? undefined),
      (error: unknown) => {
        readAfter(error);
        showError(t(getLoadFailureKey(error)));
      },
    );
  };
  /** Takes a whole saved address, too. */
  const updateAddress = useStableFunction(
    (addressId: number, address: AddressInput & Partial<Address> & { __typename?: string }) => {
      const { id: _id, isValidAddress: _isValid, __typename: _type, ...fields } = address;
      void send(addressId, fields);
    },
  );
  return { updateAddress, isLoading };
};

export const useDeleteAddressV2 = ({ onSuccess }: { onSuccess?: (addressId: number) => void }) => {
  const { t } = useTranslation();
  const { customerId } = useCustomer();
  const showError = useErrorToast(NotificationsKey.GLOBAL);
  const [remove, { loading: isLoading }] = useDeleteAddressMutation({ refetchQueries });

  const send = async (addressId: number) => {
    if (!customerId) return;
    await remove({ variables: { customerId, addressId } }).then(
      () => onSuccess?.(addressId),
      (error: unknown) => {
        readAfter(error);
        showError(t(getLoadFailureKey(error)));
      },
    );
  };
  const deleteAddress = useStableFunction((addressId: number) => void send(addressId));
  return { deleteAddress, isLoading };
};
