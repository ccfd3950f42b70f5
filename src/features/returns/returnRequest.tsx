import type { ObservableQuery } from '@apollo/client';
import { useState, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { Variant } from '../../base/toast';
import { getClients } from '../../data/clients/getClients';
import type { ReturnItemsByOrderIdMutation } from '../../data/commerce/generated';
import { useReturnItemsByOrderIdMutation } from '../../data/commerce/operations';
import { describeFailure } from '../../data/errors/describeFailure';
import { EErrorPath } from '../../data/errors/errorTypes';
import { useTranslation } from '../../i18n/useTranslation';
import { sendChange } from '../../session/sendChange';
import { useCustomer } from '../../state/customer';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useOneAtATime } from '../../ui/toasts/useOneAtATime';
import { useReadOrder } from '../orders/useReadOrder';
import { describePieces, findNewReturn } from './findNewReturn';
import {
  hasRestrictedReason,
  setReason,
  toReturnVariables,
  type ReturnFormValues,
  type ReturnItemInput,
} from './returnFormValues';
import type { ReturnItemKey } from './returnItem';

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
  const { addNotification } = useNotification();
  const [send] = useReturnItemsByOrderIdMutation();
  const { readOrder } = useReadOrder();
  const { run, isLoading: loadingReturnItems } = useOneAtATime();

  // Values that an earlier customer has left are ignored.
  const [held, setHeld] = useState<ReturnFormValues>({});
  const ofCustomer = (values: ReturnFormValues) =>
    values.customerId === customerId ? values : { customerId };
  const values = ofCustomer(held);
  const change = (next: (values: ReturnFormValues) => ReturnFormValues) =>
    setHeld((current) => next(ofCustomer(current)));
  const reset = () => setHeld({ customerId });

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

  /** Rejects with the message that the customer reads. Nothing is sent while something is missing. */
  const requestReturn = async (): Promise<ReturnRequestResult | undefined> => {
    const { items = [] } = values;
    const variables = toReturnVariables(values);
    if (!variables) return undefined;
    return run(async () => {
      const result = await sendChange({
        name: `return ${describePieces(items)}`,
        isOnceOnly: true,
        send: async () => readResult((await send({ variables })).data?.returnItemsByOrderId),
        lookUp: () => lookUp(items),
      })
        .catch((error: unknown) => {
          const message = describeFailure(error, EErrorPath.RETURN_ORDER, t);
          addNotification(NotificationsKey.CHECKOUT, {
            variant: Variant.ERROR,
            ctaTitle: t('toast.dismiss'),
            message,
          });
          throw message;
        })
        .finally(() => void getClients().appSyncClient?.refetchQueries(listsToRefresh));
      // A customer who has left meanwhile may have begun another one.
      setHeld((current) => (current === held ? { customerId } : current));
      return result;
    });
  };

  return {
    values,
    reset,
    /** Begins with these pieces. What was acknowledged for others counts no more. */
    setItems: (items: readonly ReturnItemInput[], earlierReturns?: readonly string[]) =>
      change((current) => ({ ...current, items, earlierReturns, returnPolicy: false })),
    setItemReason: (item: ReturnItemKey, reasonId: number) =>
      change((current) => setReason(current, item, reasonId)),
    setAddressId: (addressId: number) => change((current) => ({ ...current, addressId })),
    acknoledgeReturnPolicy: (returnPolicy: boolean) =>
      change((current) => ({ ...current, returnPolicy })),
    restrictedReasonSelected: hasRestrictedReason(values),
    loadingReturnItems,
    requestReturn,
  };
};

/** The return in progress, for the life of the app. */
export const ReturnProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useReturnState()}>{children}</Provider>
);
