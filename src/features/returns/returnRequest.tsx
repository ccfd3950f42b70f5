import type { ObservableQuery } from '@apollo/client';
import { useRef, useState, type PropsWithChildren } from 'react';

import { getClients } from '../../data/clients/getClients';
import type { ReturnItemsByOrderIdMutation } from '../../data/commerce/generated';
import { useReturnItemsByOrderIdMutation } from '../../data/commerce/operations';
import { describeFailure } from '../../data/errors/describeFailure';
import { EErrorPath } from '../../data/errors/errorTypes';
import { isOutcomeUnknown } from '../../data/errors/unknownOutcome';
import { useTranslation } from '../../i18n/useTranslation';
import { createContext } from '../../state/createContext';
import { useCustomer } from '../../state/customer';
import { NotificationsKey } from '../../state/notificationChannels';
import { useNotification } from '../../state/notifications';
import { Variant } from '../../state/toast';
import {
  hasRestrictedReason,
  setReason,
  toReturnVariables,
  type ReturnFormValues,
  type ReturnItemInput,
} from './returnFormValues';
import type { ReturnItemKey } from './returnItem';

/** The shop's word on a return that it has taken. */
export type ReturnRequestResult = {
  authorizationNumber: string;
  items: readonly { id: number | null; originalId: number | null }[];
  isFreeShipping: boolean;
};

/** Open lists that tell how far a piece has got. */
const listsOfPieces: readonly (string | undefined)[] = [
  'GetOrderHistory',
  'GetOrders',
  'GetReturns',
  'GetReturnableItems',
];
const listsToRefresh = {
  refetchQueries: 'active',
  include: 'active',
  onQueryUpdated: ({ queryName }: ObservableQuery) => listsOfPieces.includes(queryName),
} as const;

const readResult = (data: ReturnItemsByOrderIdMutation | undefined): ReturnRequestResult => {
  const answer = data?.returnItemsByOrderId;
  if (!answer) throw new Error('The shop has not said whether it took the return');
  return {
    authorizationNumber: answer.authorizationNumber ?? '',
    items: answer.items ?? [],
    isFreeShipping: answer.isFreeShipping ?? false,
  };
};

const { Provider, useContext } = createContext<ReturnState>();

export type ReturnState = ReturnType<typeof useReturnState>;

export const useReturnContext = useContext;

export const useReturnState = () => {
  const { t } = useTranslation();
  const customerId = useCustomer().customerId || undefined;
  const { addNotification, dismissAllNotifications } = useNotification();
  const [send, { loading: loadingReturnItems }] = useReturnItemsByOrderIdMutation(listsToRefresh);
  const isSending = useRef(false);

  // What another customer has left behind is nobody's.
  const [held, setHeld] = useState<ReturnFormValues>({});
  const ofCustomer = (values: ReturnFormValues) =>
    values.customerId === customerId ? values : { customerId };
  const values = ofCustomer(held);
  const change = (next: (values: ReturnFormValues) => ReturnFormValues) =>
    setHeld((current) => next(ofCustomer(current)));
  const reset = () => setHeld({ customerId });

  const tellFailure = (error: unknown) => {
    // It may have been taken all the same; the lists know.
    if (isOutcomeUnknown(error)) void getClients().appSyncClient?.refetchQueries(listsToRefresh);
    const message = describeFailure(error, EErrorPath.RETURN_ORDER, t);
    addNotification(NotificationsKey.CHECKOUT, {
      variant: Variant.ERROR,
      ctaTitle: t('toast.dismiss'),
      message,
    });
    return message;
  };

  /** Rejects with the message that the customer reads. Nothing is sent while something is missing. */
  const requestReturn = async (): Promise<ReturnRequestResult | undefined> => {
    const variables = toReturnVariables(values);
    if (!variables || isSending.current) return undefined;
    isSending.current = true;
    dismissAllNotifications(NotificationsKey.CHECKOUT);
    const result = await send({ variables })
      .then(({ data }) => readResult(data))
      .catch((error: unknown) => {
        throw tellFailure(error);
      })
      .finally(() => {
        isSending.current = false;
      });
    reset();
    return result;
  };

  return {
    values,
    reset,
    /** Begins with these pieces. What was acknowledged for others counts no more. */
    setItems: (items: readonly ReturnItemInput[]) =>
      change((current) => ({ ...current, items, returnPolicy: false })),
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
