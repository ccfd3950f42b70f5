import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { HomeWidget } from '../../base/quenta/homePageResponse';
import { useCustomer } from '../../state/customer';
import { useSalesInfo } from '../../state/salesInfo';
import { appAnalytics } from '../../telemetry/analytics/appAnalytics';
import { EventType } from '../../telemetry/analytics/events';

/** Reports a view of the home page each time it comes to the front, and when a sale changes under it. */
export const useHomePageView = (widgets: readonly HomeWidget[] | undefined): void => {
  const isFocused = useIsFocused();
  const { customerPrivateSaleTags } = useCustomer();
  const isSale = useSalesInfo().isCurrenlyInSalesPeriod === true;
  const isPrivateSale = customerPrivateSaleTags.length > 0;

  const report = useEffectEvent(() =>
    appAnalytics.logEvent(EventType.HomePageViewed, {
      extend_session: true,
      ...(widgets && { listed_widgets: widgets.map(({ widgetId }) => widgetId).join() }),
      is_sale: isSale ? 1 : 0,
      is_private_sale: isPrivateSale ? 1 : 0,
    }),
  );
  useEffect(() => {
    if (isFocused) void report();
  }, [isFocused, isSale, isPrivateSale]);
};
