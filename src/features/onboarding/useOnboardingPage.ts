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

/** The questions of this phone, as each of their pages counts them. */
const useOnboarding = () => {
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

/** What every page of the first questions has: its counter, and the way on. None leads back. */
export const useOnboardingPage = (page: OnboardingPage) => {
  const navigation = useNavigation();
  const { getFormattedPageCount, getNextOnboardingPage } = useOnboarding();
  const next = getNextOnboardingPage(page);

  const goOn = () =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: next }] }));

  /** Goes on once the customer has answered the system, or the system can't ask. */
  const { run: goOnAfter } = useAsyncAction({
    send: (ask: () => Promise<void>) => ask(),
    onDone: goOn,
    onFailure: (_failure, isStillOnScreen) => isStillOnScreen && goOn(),
  });

  return { pageCount: getFormattedPageCount(page), goOn, goOnAfter };
};
