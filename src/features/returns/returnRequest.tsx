import type { ObservableQuery } from '@apollo/client';
import { useState, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { getClients } from '../../data/clients/getClients';
import type {
  ReturnItemsByOrderIdMutation,
  ReturnItemsByOrderIdMutationVariables,
} from '../../data/commerce/generated';
import { useReturnItemsByOrderIdMutation } from '../../data/commerce/operations';
import { describeFailure } from '../../data/errors/describeFailure';
import { EErrorPath } from '../../data/errors/errorTypes';
import { useTranslation } from '../../i18n/useTranslation';
import { openReturnConfirmation } from '../../navigation/openOrderDetails';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { useAsyncAction } from '../../state/useAsyncAction';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useFailureToast } from '../../ui/toasts/useFailureToast';
import { readAddressBook } from '../addresses/addressBook';
import { useGetAddresses } from '../addresses/savedAddresses';
import { useReadOrder } from '../orders/useReadOrder';
import { describePieces, findNewReturn } from './findNewReturn';
import {
  hasRestrictedReason,
  setReason,
  toReturnVariables,
  type ReturnFormValues,
  type ReturnItemInput,
} from './returnFormValues';
import type { ReturnItem, ReturnItemKey } from './returnItem';

/** The result of a return that the server has accepted. */
type ReturnRequestResult = {
  authorizationNumber: string;
  items: readonly { id: number | null; originalId: number | null }[];
  /** Missing if the answer was lost: the app then finds the return in the order. */
  isFreeShipping?: boolean;
};

/** Queries for lists that show whether an item was returned. */
const listsOfPieces: readonly (string | undefined)[] = [
  'GetOrderHistory',
  'GetOrders',
  'GetReturns',
  'GetReturnableItems',
];
const listsToRefresh = {
  include: 'active',
  onQueryUpdated: ({ queryName }: ObservableQuery) => listsOfPieces.includes(queryName),
} as const;

const readResult = (
  answer: ReturnItemsByOrderIdMutation['returnItemsByOrderId'] | undefined,
): ReturnRequestResult | undefined =>
  answer
    ? {
        authorizationNumber: answer.authorizationNumber ?? '',
        items: answer.items ?? [],
        isFreeShipping: answer.isFreeShipping ?? false,
      }
    : undefined;

const { Provider, useContext } = createContext<ReturnState>();

type ReturnState = ReturnType<typeof useReturnState>;

export const useReturnContext = useContext;

export const useReturnState = () => {
  const { t } = useTranslation();
  const customerId = useCustomer().customerId || undefined;
  const { addresses } = useGetAddresses();
  const { addNotification } = useNotification();
  const failure = useFailureToast(NotificationsKey.CHECKOUT);
  const [send] = useReturnItemsByOrderIdMutation();
  const { readOrder } = useReadOrder();

  const [held, setHeld] = useState<ReturnFormValues>({});
  /** Removes the values of another customer, and an address that was deleted. */
  const current = (values: ReturnFormValues): ReturnFormValues => {
    if (values.customerId !== customerId) return { customerId };
    const isThere = !addresses || addresses.some(({ id }) => id === values.addressId);
    return isThere ? values : { ...values, addressId: undefined };
  };
  const values = current(held);
  const change = (next: (values: ReturnFormValues) => ReturnFormValues) =>
    setHeld((last) => next(current(last)));

  /** If the answer was lost, looks for the new return in the orders of these items. */
  const lookUp = async (
    items: readonly ReturnItemInput[],
  ): Promise<ReturnRequestResult | undefined> => {
    const orderIds = [...new Set(items.map(({ originalOrderId }) => originalOrderId))];
    const orders = await Promise.all(orderIds.map(readOrder));
    const held = orders.flatMap((order, place) =>
      order.items.map((line) => ({ ...line, originalOrderId: orderIds[place] ?? '' })),
    );
    const authorizationNumber = findNewReturn(items, held, values.earlierReturns);
    return authorizationNumber
      ? { authorizationNumber, items: items.map(({ id }) => ({ id, originalId: id })) }
      : undefined;
  };

  const request = useAsyncAction({
    async send(
      variables: ReturnItemsByOrderIdMutationVariables,
      _itemsToReturn: readonly ReturnItem[],
    ) {
      const { items = [] } = values;
      const result = await sendChange({
        name: `return ${describePieces(items)}`,
        lookUpRefusals: true,
        send: async () => readResult((await send({ variables })).data?.returnItemsByOrderId),
        lookUp: () => lookUp(items),
      })
        .catch(async (error: unknown) => {
          // The failure may be due to a deleted address, so reload the address book.
          await readAddressBook(variables.customerId).catch(() => {});
          throw error;
        })
        .finally(() => void getClients().appSyncClient?.refetchQueries(listsToRefresh));
      // If the customer has left the screen and started another return, keep that one.
      setHeld((last) => (last === held ? { customerId } : last));
      return result;
    },
    onDone: (result, _variables, itemsToReturn) =>
      openReturnConfirmation({ ...result, itemsToReturn }),
    // The toast stays until the customer closes it, because it shows the number of the return.
    onDoneAway: ({ authorizationNumber }) =>
      void addNotification(NotificationsKey.GLOBAL, {
        dismissTimeout: 0,
        isNotice: true,
        ctaTitle: t('toast.dismiss'),
        message: `${t('returnOrderConfirmationScreen.navigationTitle')} ${authorizationNumber}`,
      }),
    onFailure: (error, isStillOnScreen) =>
      failure.show(
        describeFailure(error, EErrorPath.RETURN_ORDER, t),
        isStillOnScreen,
        t('returnOrderDetailsScreen.navigationTitle'),
      ),
  });

  return {
    values,
    /** Starts a return of these items. The address of a return that was given up isn't used again. */
    setItems: (items: readonly ReturnItemInput[], earlierReturns?: readonly string[]) =>
      change(({ addressId, isGivenUp }) => ({
        customerId,
        addressId: isGivenUp ? undefined : addressId,
        items,
        earlierReturns,
      })),
    giveUp: () => change((last) => ({ ...last, isGivenUp: true })),
    setItemReason: (item: ReturnItemKey, reasonId: number) =>
      change((last) => setReason(last, item, reasonId)),
    setAddressId: (addressId: number) => change((last) => ({ ...last, addressId })),
    acknoledgeReturnPolicy: (returnPolicy: boolean) =>
      change((last) => ({ ...last, returnPolicy })),
    restrictedReasonSelected: hasRestrictedReason(values),
    loadingReturnItems: request.isLoading,
    /** Sends nothing if the return is incomplete. The confirmation shows `itemsToReturn`. */
    async requestReturn(itemsToReturn: readonly ReturnItem[]) {
      const variables = toReturnVariables(values);
      if (variables) await request.run(variables, itemsToReturn);
    },
  };
};

/** Keeps the return in progress until the app is closed. */
export const ReturnProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useReturnState()}>{children}</Provider>
);
