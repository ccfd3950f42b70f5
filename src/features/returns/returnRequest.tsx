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

/** The shop's answer for a return that it has taken. */
type ReturnRequestResult = {
  authorizationNumber: string;
  items: readonly { id: number | null; originalId: number | null }[];
  /** Missing when the return is known from its order alone. */
  isFreeShipping?: boolean;
};

/** Open lists that show how far a piece has got. */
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
  /** Without what an earlier customer has left, and without an address that is gone. */
  const current = (values: ReturnFormValues): ReturnFormValues => {
    if (values.customerId !== customerId) return { customerId };
    const isThere = !addresses || addresses.some(({ id }) => id === values.addressId);
    return isThere ? values : { ...values, addressId: undefined };
  };
  const values = current(held);
  const change = (next: (values: ReturnFormValues) => ReturnFormValues) =>
    setHeld((last) => next(current(last)));

  /** The return that the orders of these pieces know of since the request. */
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
          // It may have been refused because the address is gone.
          await readAddressBook(variables.customerId).catch(() => {});
          throw error;
        })
        .finally(() => void getClients().appSyncClient?.refetchQueries(listsToRefresh));
      // A customer who has left meanwhile may have begun another one.
      setHeld((last) => (last === held ? { customerId } : last));
      return result;
    },
    onDone: (result, _variables, itemsToReturn) =>
      openReturnConfirmation({ ...result, itemsToReturn }),
    // Time enough to write the number down.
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
    /** Begins again with these pieces, and from the same address unless the last request was given up. */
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
    /** Nothing is sent while something is missing. The pieces are those that the confirmation shows. */
    async requestReturn(itemsToReturn: readonly ReturnItem[]) {
      const variables = toReturnVariables(values);
      if (variables) await request.run(variables, itemsToReturn);
    },
  };
};

/** The return in progress, for the life of the app. */
export const ReturnProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useReturnState()}>{children}</Provider>
);
