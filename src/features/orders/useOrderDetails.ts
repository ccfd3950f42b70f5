import { useEffect, useEffectEvent, useState } from 'react';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useBraze } from '../../telemetry/engagement/braze';
import { useGetOrder } from './details/useGetOrder';
import { useGetOrderDetails } from './details/useGetOrderDetails';
import { useGetReturn } from './details/useGetReturn';
import { createViewedOrderEvent, createViewedReturnEvent } from './details/viewedEvents';

const nothingFound = new Error('No such order or return');

/** One order by its id, or one return by its authorization number, from the order service in force. */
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
  const tell = useEffectEvent(() => {
    if (orderDetails) sendBrazeEvent(createViewedOrderEvent(orderDetails));
    if (returnDetails) sendBrazeEvent(createViewedReturnEvent(returnDetails));
  });
  useEffect(() => tell(), [orderDetails, returnDetails]);

  const hasContent = Boolean(orderDetails ?? returnDetails?.details?.length);
  const isAsking = earlier.isLoading || order.isLoading || returned.isLoading;
  const failure = earlier.error ?? order.error ?? returned.error;

  // What has been confirmed once stays on show, whatever becomes of later questions.
  const asked = `${orderId} ${returnAuthorization}`;
  const [confirmed, setConfirmed] = useState<string>();
  const isConfirmed = confirmed === asked && hasContent;
  if (!isAsking && !failure && hasContent && !isConfirmed) setConfirmed(asked);

  return {
    orderDetails,
    returnDetails,
    isLoading: isAsking && !isConfirmed,
    error:
      isAsking || isConfirmed ? undefined : (failure ?? (hasContent ? undefined : nothingFound)),
  };
};
