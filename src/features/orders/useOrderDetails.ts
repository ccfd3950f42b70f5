import { useEffect, useEffectEvent, useState } from 'react';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import {
  useGetOrderDetailsQuery,
  useGetOrderQuery,
  useGetReturnQuery,
} from '../../data/commerce/operations';
import { useBraze } from '../../telemetry/engagement/braze';
import { createViewedOrderEvent, createViewedReturnEvent } from './details/viewedEvents';
import { useOrderInfoParams } from './useOrderInfoParams';

const nothingFound = new Error('No such order or return');

type RequestedRecord = { id: number | string | null; skip: boolean };

/** The cached order may be out of date, so `loading` is also true during a refetch. */
const useDetailsParams = <Identity extends object>(identity: Identity, skip: boolean) => ({
  ...useOrderInfoParams(identity, skip),
  notifyOnNetworkStatusChange: true,
});

/** Fetches one order from the older service. */
const useGetOrderDetails = ({ id, skip }: RequestedRecord) => {
  const { data, loading, error } = useGetOrderDetailsQuery(
    useDetailsParams({ orderId: Number(id) }, skip),
  );
  return { data: data?.getOrderDetails, isLoading: loading, error };
};

/** Fetches one order from the newer service. */
const useGetOrder = ({ id, skip }: RequestedRecord) => {
  const { data, loading, error } = useGetOrderQuery(
    useDetailsParams({ orderId: String(id) }, skip),
  );
  return { data: data?.getOrder, isLoading: loading, error };
};

/** Fetches one return. Only the newer service has returns. */
const useGetReturn = ({ id, skip }: RequestedRecord) => {
  const { data, loading, error } = useGetReturnQuery(
    useDetailsParams({ returnAuthorization: String(id) }, skip),
  );
  return { data: data?.getReturn, isLoading: loading, error };
};

/**
 * Fetches an order by its id, or a return by its authorization number. A feature flag selects the order
 * service.
 */
export const useOrderDetails = (
  orderId: number | string | null,
  returnAuthorization: string | null,
) => {
  const { isMobileOrdersReturnsV2Enabled: isNewer } = useFeatureFlag();
  const hasOrderId = Boolean(Number(orderId));
  const hasReturn = isNewer && !hasOrderId && Boolean(returnAuthorization);
  const earlier = useGetOrderDetails({ id: orderId, skip: isNewer || !hasOrderId });
  const order = useGetOrder({ id: orderId, skip: !isNewer || !hasOrderId });
  const returned = useGetReturn({ id: returnAuthorization, skip: !hasReturn });

  const orderDetails = (isNewer ? order.data : earlier.data) ?? null;
  const returnDetails = returned.data ?? null;
  const { sendBrazeEvent } = useBraze();
  const report = useEffectEvent(() => {
    if (orderDetails) sendBrazeEvent(createViewedOrderEvent(orderDetails));
    if (returnDetails) sendBrazeEvent(createViewedReturnEvent(returnDetails));
  });
  useEffect(() => report(), [orderDetails, returnDetails]);

  const hasContent = Boolean(orderDetails ?? returnDetails?.details?.length);
  const isFetching = earlier.isLoading || order.isLoading || returned.isLoading;
  const failure = earlier.error ?? order.error ?? returned.error;

  // Once details have loaded, they stay visible, even if a later request fails.
  const asked = `${orderId} ${returnAuthorization}`;
  const [confirmed, setConfirmed] = useState<string>();
  const isConfirmed = confirmed === asked && hasContent;
  if (!isFetching && !failure && hasContent && !isConfirmed) setConfirmed(asked);

  return {
    orderDetails,
    returnDetails,
    isLoading: isFetching && !isConfirmed,
    error:
      isFetching || isConfirmed ? undefined : (failure ?? (hasContent ? undefined : nothingFound)),
  };
};
