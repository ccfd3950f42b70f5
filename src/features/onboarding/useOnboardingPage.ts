import { CommonActions, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

import type { OnboardingPage } from './onboardingPages';
import { useOnboarding } from './useOnboarding';

/** What every page of the first questions has: its counter, and the way on. None leads back. */
export const useOnboardingPage = (page: OnboardingPage) => {
  const navigation = useNavigation();
  const { getFormattedPageCount, getNextOnboardingPage } = useOnboarding();
  const isAsking = useRef(false);
  const next = getNextOnboardingPage(page);

  const goOn = () =>
    navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: next }] }));

  /** Goes on once the customer has answered the system, or the system can't ask. */
  const goOnAfter = (ask: () => Promise<void>) => {
    if (isAsking.current) return;
    isAsking.current = true;
    void ask().then(goOn, goOn);
  };

  return { pageCount: getFormattedPageCount(page), goOn, goOnAfter };
};
