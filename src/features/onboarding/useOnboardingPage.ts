import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { deviceInfo } from '../../platform/deviceInfo';
import { useAsyncAction } from '../../state/useAsyncAction';
import { asksForTracking, isAppTrackingBlocked } from './appTracking';
import {
  findNextPage,
  formatPageCount,
  listOnboardingPages,
  type OnboardingPage,
} from './onboardingPages';

/** The counters and the order of the onboarding pages on this phone. */
const useOnboarding = () => {
  const { isOnboardingAccountEnabled } = useFeatureFlag();
  const [isTrackingBlocked, setIsTrackingBlocked] = useState(false);
  useEffect(() => {
    // If the check fails, the page for app tracking is shown.
    isAppTrackingBlocked().then(setIsTrackingBlocked, () => {});
  }, []);

  const pages = listOnboardingPages({
    platform: deviceInfo.platform,
    apiLevel: deviceInfo.apiLevel,
    canAskForTracking: asksForTracking() && !isTrackingBlocked,
    isAccountOffered: isOnboardingAccountEnabled,
  });
  return {
    getFormattedPageCount: (page: OnboardingPage) => formatPageCount(pages, page),
    getNextOnboardingPage: (page: OnboardingPage) => findNextPage(pages, page),
  };
};

/** The counter of an onboarding page, and the functions that open the next page. Customers can't go back. */
export const useOnboardingPage = (page: OnboardingPage) => {
  const navigation = useNavigation();
  const { getFormattedPageCount, getNextOnboardingPage } = useOnboarding();
  const next = getNextOnboardingPage(page);

  const goOn = () =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: next }] }));

  /** Opens the next page once the customer has answered the system's question, or if the system can't ask. */
  const { run: goOnAfter } = useAsyncAction({
    send: (ask: () => Promise<void>) => ask(),
    onDone: goOn,
    onFailure: (_failure, isStillOnScreen) => isStillOnScreen && goOn(),
  });

  return { pageCount: getFormattedPageCount(page), goOn, goOnAfter };
};
