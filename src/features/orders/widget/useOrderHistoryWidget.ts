import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDWarn } from '../../../base/logs/logs';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { ERoute } from '../../../navigation/routes';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName } from '../../../telemetry/engagement/brazeNames';
import { WEB_ORIGIN } from '../../../telemetry/webHosts';
import { getTileSizes } from '../tile/getTileSizes';
import { useOrderHistory } from '../useOrderHistory';

const SHOWN_ORDERS = 3;
const OWN_DOMAIN = WEB_ORIGIN.replace('https://', '');

/** Reports that orders were seen. This happens only once, even if another customer logs in afterwards. */
const useViewedOrders = (hasOrders: boolean, isOrdersReturnsV2Enabled: boolean) => {
  const { email } = useCustomer();
  const { sendBrazeEvent } = useBraze();
  const [isViewed, setIsViewed] = useState(false);
  if (hasOrders && !isViewed) setIsViewed(true);

  const report = useEffectEvent(() => {
    void logAppEvent(EventType.OrderHistoryViewed);
    sendBrazeEvent({ name: BrazeEventName.orderHistoryView });
  });
  useEffect(() => {
    if (isViewed) report();
  }, [isViewed]);

  // Warns about a wrong setting: employees should always get the newer order service.
  const isOwnAccount = email?.split('@')[1] === OWN_DOMAIN;
  useEffect(() => {
    if (isViewed && isOwnAccount && !isOrdersReturnsV2Enabled) {
      logDDWarn('KIBO orders not fetched for KORVEL account', { phase: ELogsPhase.ORDER_HISTORY });
    }
  }, [email, isOrdersReturnsV2Enabled, isOwnAccount, isViewed]);
};

export const useOrderHistoryWidget = () => {
  const navigation = useNavigation();
  const { customerId } = useCustomer();
  const { isOrderHistoryPageDegradedModeEnabled } = useFeatureFlag();
  const { orders, isOrdersReturnsV2Enabled } = useOrderHistory();
  const tile = getTileSizes(useSafeAreaFrame(), 0).image;
  const itemsSubset = orders.data?.slice(0, SHOWN_ORDERS) ?? [];
  const hasOrders = itemsSubset.length > 0 && !orders.isLoading;
  useViewedOrders(hasOrders, isOrdersReturnsV2Enabled);

  return {
    hasCustomer: Boolean(customerId),
    orders,
    itemsSubset,
    /** The height of a full list, so that the content below doesn't move when the orders have loaded. */
    usualHeight: SHOWN_ORDERS * tile.height,
    isOrderHistoryPageDegradedModeEnabled,
    handleOrderHistoryScreen: () =>
      navigation.navigate(ERoute.TABS, {
        screen: ERoute.TAB_PROFILE,
        params: { screen: ERoute.ORDER_HISTORY, params: {} },
      }),
  };
};
