import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';

import { useFeatureFlag } from '../../../base/settings/featureFlags';
import type { ProfileStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { useRedirectionToLoginRegisterScreen } from '../../account/useRedirectionToLoginRegisterScreen';
import { EOrderHistoryTab } from '../orderEnumerations';
import { useOpenOrderDetails } from '../useOpenOrderDetails';
import { useOrderHistory } from '../useOrderHistory';
import { linkToTab, tabOfLink } from './tabOfLink';
import { useHistoryLoadTimes } from './useHistoryLoadTimes';

export const useOrderHistoryScreen = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<ProfileStackParams, typeof ERoute.ORDER_HISTORY>>();
  const linkedTab = tabOfLink(params?.tab);
  const [activeTab, setActiveTab] = useState(linkedTab ?? EOrderHistoryTab.ORDERS);

  // Each link brings new parameters, and its tab counts once: the customer may choose another.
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
