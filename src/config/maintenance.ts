import { useEffect, useEffectEvent, useState } from 'react';

import { useFeatureFlag } from '../base/settings/featureFlags';
import { useGetMaintenanceStatusQuery } from '../data/commerce/operations';

/** Seconds between two questions: a slip of the pen must neither flood the server nor forget the customer. */
const SHORTEST_INTERVAL = 5;
const LONGEST_INTERVAL = 300;

const inBounds = (seconds: number) =>
  Math.min(Math.max(seconds, SHORTEST_INTERVAL), LONGEST_INTERVAL);

/**
 * Maintenance begins with the first flags of a start or with the server's word, and only the server
 * ends it. The flags may come a moment after the first screen: stored values are read faster.
 * The query asks nothing by itself: it watches the status that answers and errors leave in the cache.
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

  // Kept, not worked out: a rebuilt client has an empty cache, and maintenance goes on all the same.
  const toldByServer = data && data.getMaintenanceStatus?.status === true;
  if (areFlagsDelivered && !isFlagRead) {
    setIsFlagRead(true);
    setIsMaintenanceActive(isMaintenanceActive || isAnnounced);
  } else if (toldByServer !== undefined && toldByServer !== isMaintenanceActive) {
    setIsMaintenanceActive(toldByServer);
  }

  const triggerMaintenanceCheck = () => {
    // A failed question changes nothing; the next one is on its way.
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
