/*
 * Passes the points history to its screen, with handlers to retry and go back.
 */
import { useNavigation } from '@react-navigation/native';

import { useGetLoyaltyPointsHistory } from './history/useGetLoyaltyPointsHistory';

export const useLoyaltyPointsActivitiesScreen = () => {
  const navigation = useNavigation();
  const { refetch, ...history } = useGetLoyaltyPointsHistory();
  return {
    ...history,
    // Swallows the rejection, so a failed retry isn't left unhandled.
    retry: () => void refetch().catch(() => {}),
    handleGoBack: () => navigation.goBack(),
  };
};
