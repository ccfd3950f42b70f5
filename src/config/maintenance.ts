import { useEffect, useEffectEvent, useState } from 'react';

import { useFeatureFlag } from '../base/settings/featureFlags';
import { useGetMaintenanceStatusQuery } from '../data/commerce/operations';

/**
 * The limits of the interval between two requests, in seconds. A wrong setting must neither flood the server
 * nor lock customers out for long.
 */
const SHORTEST_INTERVAL = 5;
const LONGEST_INTERVAL = 300;

const inBounds = (seconds: number) =>
  Math.min(Math.max(seconds, SHORTEST_INTERVAL), LONGEST_INTERVAL);

/**
 * The first feature flags or the server can start maintenance, but only the server can end it. The query
 * watches the server's status in the cache.
 */
export function useMaintenance() {
  const {
    areFlagsDelivered,
    isMobileAppEmergencyMaintenanceEnabled: isAnnounced,
    multivariateMobileAppEmergencyMaintenanceTimeInterval: usualInterval,
  } = useFeatureFlag();
  const { data, refetch } = useGetMaintenanceStatusQuery({ fetchPolicy: 'cache-only' });
  const [isMaintenanceActive, setIsMaintenanceActive] = useState(isAnnounced);
  const [isFlagRead, setIsFlagRead] = useState(areFlagsDelivered);

  // The status is also kept in state, because a new Apollo client starts with an empty cache.
  const reportedByServer = data && data.getMaintenanceStatus?.status === true;
  if (areFlagsDelivered && !isFlagRead) {
    setIsFlagRead(true);
    setIsMaintenanceActive(isMaintenanceActive || isAnnounced);
  } else if (reportedByServer !== undefined && reportedByServer !== isMaintenanceActive) {
    setIsMaintenanceActive(reportedByServer);
  }

  const triggerMaintenanceCheck = () => {
    // A failed request changes nothing: the next one follows after the interval.
    refetch().catch(() => {});
  };
  const ask = useEffectEvent(triggerMaintenanceCheck);
  const seconds = inBounds(data?.getMaintenanceStatus?.timeInterval || usualInterval);
  useEffect(() => {
    if (!isMaintenanceActive) return;
    const timer = setInterval(() => ask(), seconds * 1000);
    return () => clearInterval(timer);
  }, [isMaintenanceActive, seconds]);

  return { isMaintenanceActive, triggerMaintenanceCheck };
}
