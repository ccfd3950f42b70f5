import { padSingleDigit } from '../../base/numbers';
import { ERoute } from '../../navigation/routes';

export type OnboardingPage =
  | typeof ERoute.GENDER_PREFERENCE
  | typeof ERoute.ENABLE_NOTIFICATIONS
  | typeof ERoute.ENABLE_LOCATION_SERVICES
  | typeof ERoute.ENABLE_APP_TRACKING
  | typeof ERoute.ONBOARDING_ACCOUNT;

type OnboardingFacts = {
  platform: 'android' | 'ios';
  /** Android's API level. Before 33, every app could send notifications without asking. */
  apiLevel: number;
  canAskForTracking: boolean;
  isAccountOffered: boolean;
};

/** The onboarding pages for this phone, in their order. */
export function listOnboardingPages(facts: OnboardingFacts): OnboardingPage[] {
  const pages: [OnboardingPage, boolean][] = [
    [ERoute.GENDER_PREFERENCE, true],
    [ERoute.ENABLE_NOTIFICATIONS, facts.platform === 'ios' || facts.apiLevel >= 33],
    [ERoute.ENABLE_LOCATION_SERVICES, true],
    [ERoute.ENABLE_APP_TRACKING, facts.canAskForTracking],
    [ERoute.ONBOARDING_ACCOUNT, facts.isAccountOffered],
  ];
  return pages.filter(([, isAsked]) => isAsked).map(([page]) => page);
}

/** Such as "02 / 04". */
export const formatPageCount = (pages: readonly OnboardingPage[], page: OnboardingPage): string =>
  [pages.indexOf(page) + 1, pages.length].map(padSingleDigit).join(' / ');

export const findNextPage = (
  pages: readonly OnboardingPage[],
  page: OnboardingPage,
): OnboardingPage | typeof ERoute.TABS => {
  const position = pages.indexOf(page);
  return (position >= 0 && pages[position + 1]) || ERoute.TABS;
};
