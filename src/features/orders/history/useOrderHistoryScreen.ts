import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import type { ProfileStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { useRedirectionToLoginRegisterScreen } from '../../account/useRedirectionToLoginRegisterScreen';
import { EOrderHistoryTab } from '../orderEnumerations';
import { useOpenOrderDetails } from '../useOpenOrderDetails';
import { useOrderHistory } from '../useOrderHistory';
import { useHistoryLoadTimes } from './useHistoryLoadTimes';

/** The tab that a link names, in upper or lower case; `undefined` for any other value. */
const tabOfLink = (tab: string | undefined): EOrderHistoryTab | undefined => {
  switch (tab?.toUpperCase()) {
    case EOrderHistoryTab[EOrderHistoryTab.ORDERS]:
      return EOrderHistoryTab.ORDERS;
    case EOrderHistoryTab[EOrderHistoryTab.RETURNS]:
      return EOrderHistoryTab.RETURNS;
    default:
      return undefined;
  }
};

/** The link that opens this tab after the login. */
const linkToTab = (tab: EOrderHistoryTab | undefined): string =>
  `order-history?tab=${tab === undefined ? '' : EOrderHistoryTab[tab].toLowerCase()}`;

export const useOrderHistoryScreen = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<ProfileStackParams, typeof ERoute.ORDER_HISTORY>>();
  const linkedTab = tabOfLink(params?.tab);
  const [activeTab, setActiveTab] = useState(linkedTab ?? EOrderHistoryTab.ORDERS);

  // Selects the tab of a new link once. Afterwards, the customer can choose another tab.
  const [lastParams, setLastParams] = useState(params);
  if (params !== lastParams) {
    setLastParams(params);
    if (linkedTab !== undefined) setActiveTab(linkedTab);
  }

  useRedirectionToLoginRegisterScreen(ERoute.TAB_PROFILE, { login_redirect: linkToTab(linkedTab) });
  const { isOrderHistoryPageDegradedModeEnabled } = useFeatureFlag();
  const { orders, returns, isOrdersReturnsV2Enabled } = useOrderHistory(activeTab);
  const list = activeTab === EOrderHistoryTab.ORDERS ? orders : returns;

  return {
    activeTab,
    list,
    isOrdersReturnsV2Enabled,
    isOrderHistoryPageDegradedModeEnabled,
    handleBack: () => navigation.goBack(),
    handlePressMenuItem: setActiveTab,
    handleOpenOrderDetails: useOpenOrderDetails(),
    handleEndReached: () => void list.fetchMore(),
    handleImageLoadEnd: useHistoryLoadTimes({
      activeTab,
      ordersCount: orders.data?.length ?? 0,
      returnsCount: returns.data?.length ?? 0,
      isOrdersReturnsV2Enabled,
    }),
  };
};
