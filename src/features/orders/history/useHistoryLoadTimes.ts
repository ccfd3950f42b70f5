import { useEffect, useRef, useState } from 'react';

import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo } from '../../../base/logs/logs';
import { EOrderHistoryTab } from '../orderEnumerations';

/** The number of rows that a phone shows at once. */
const FIRST_ROWS = 5;

type Shown = {
  activeTab: EOrderHistoryTab;
  ordersCount: number;
  returnsCount: number;
  isOrdersReturnsV2Enabled: boolean;
};

/**
 * Logs how long the first images took to load, once for each tab. The returns are logged only after the
 * orders.
 */
export const useHistoryLoadTimes = ({
  activeTab,
  ordersCount,
  returnsCount,
  isOrdersReturnsV2Enabled,
}: Shown) => {
  const [screenStartLoadTime] = useState(() => performance.now());
  const returnsStartLoadTime = useRef<number>(undefined);
  const isScreenLoadTimeReported = useRef(false);
  const isReturnsLoadTimeReported = useRef(false);
  const visibleImagesLoaded = useRef(new Set<number>());

  useEffect(() => {
    // Images of the other tab don't count for this one.
    visibleImagesLoaded.current.clear();
    if (activeTab === EOrderHistoryTab.RETURNS) returnsStartLoadTime.current = performance.now();
  }, [activeTab]);

  const report = (name: string, startedAt: number) => {
    logDDInfo(name, {
      phase: ELogsPhase.ORDER_HISTORY,
      extra: { [name]: performance.now() - startedAt, isOrdersReturnsV2Enabled },
    });
    visibleImagesLoaded.current.clear();
  };

  return (position: number) => {
    if (position >= FIRST_ROWS) return;
    const loaded = visibleImagesLoaded.current.add(position).size;
    const isComplete = (tab: EOrderHistoryTab, count: number) =>
      activeTab === tab && loaded === Math.min(FIRST_ROWS, count);

    if (!isScreenLoadTimeReported.current) {
      if (!isComplete(EOrderHistoryTab.ORDERS, ordersCount)) return;
      isScreenLoadTimeReported.current = true;
      report('order_history_screen_loading_time', screenStartLoadTime);
    } else if (
      !isReturnsLoadTimeReported.current &&
      returnsStartLoadTime.current !== undefined &&
      isComplete(EOrderHistoryTab.RETURNS, returnsCount)
    ) {
      isReturnsLoadTimeReported.current = true;
      report('returns_loading_time', returnsStartLoadTime.current);
    }
  };
};
