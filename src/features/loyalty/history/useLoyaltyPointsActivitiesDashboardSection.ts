import { useNavigation } from '@react-navigation/native';

import type { LoyaltyPointsHistoryFragment } from '../../../data/commerce/generated';
import { ERoute } from '../../../navigation/routes';

/** The profile brings at most so many entries; then there may be more. */
const FULL_SECTION = 10;

export const useLoyaltyPointsActivitiesDashboardSection = ({
  history,
}: LoyaltyPointsHistoryFragment) => {
  const navigation = useNavigation();
  const count = history?.length ?? 0;
  const openFullScreen = () => navigation.navigate(ERoute.LOYALTY_POINT_ACTIVITY_SCREEN);
  return {
    hasEntries: count > 0,
    openFullScreen: count >= FULL_SECTION ? openFullScreen : undefined,
  };
};
