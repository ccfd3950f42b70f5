import { useEffect, useState } from 'react';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { deviceInfo } from '../../platform/deviceInfo';
import { asksForTracking, isAppTrackingBlocked } from './appTracking';
import {
  findNextPage,
  formatPageCount,
  listOnboardingPages,
  type OnboardingPage,
} from './onboardingPages';

/** The questions of this phone, as each of their pages counts them. */
export const useOnboarding = () => {
  const { isOnboardingAccountEnabled } = useFeatureFlag();
  const [isTrackingBlocked, setIsTrackingBlocked] = useState(false);
  useEffect(() => {
    // Without an answer the page stays, and asks itself.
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
