/*
 * Prepares what the loyalty dashboard shows. It takes the profile and texts from useLoyalty,
 * replaces missing values with zeros or empty ones, decides which widgets appear and adds the
 * navigation handlers.
 */
import { useNavigation } from '@react-navigation/native';

import { ERoute } from '../../navigation/routes';
import { useLoadTime } from '../../telemetry/useLoadTime';
import { useLoyalty } from './useLoyalty';

export const useLoyaltyDashboardScreen = () => {
  const navigation = useNavigation();
  const { loyaltyProfile, translations, programType, ...loyalty } = useLoyalty();
  // During a refetch, the old profile stays visible.
  const isLoading = loyalty.isLoading && !loyaltyProfile;
  // Gets the narrowed flag, so a refetch with a known profile doesn't count as loading.
  useLoadTime('loyalty_dashboard_loaded', isLoading);

  const perkWidgets = loyaltyProfile?.perkWidgets ?? [];
  // The points widget needs a points object and a level text. Zero points still show it, because
  // the object is tested and not the number.
  return {
    points: {
      active: loyaltyProfile?.points?.active ?? 0,
      pending: loyaltyProfile?.points?.pending ?? 0,
    },
    perkWidgets,
    displayLoyaltyPointsWidget: Boolean(loyaltyProfile?.points && translations.currentLevel),
    displayLoyaltyRewardsWidget: perkWidgets.length > 0,
    levelId: loyaltyProfile?.levelId ?? '',
    availablePerksGrid: loyaltyProfile?.availablePerksGrid,
    progressBar: loyaltyProfile?.progressBar,
    loyaltyPointsActivities: loyaltyProfile?.pointsHistory,
    translations,
    programType,
    isLoading,
    failure: loyalty.failure,
    retry: loyalty.refetchLoyaltyProfile,
    isLoyaltyPointsActivitiesEnabled: loyalty.isLoyaltyPointsActivitiesEnabled,
    isLoyaltyV2Enabled: loyalty.isLoyaltyV2Enabled,
    handleGoBack: () => navigation.goBack(),
    // A missing or empty link does nothing.
    openWebview: (uri?: string) => {
      if (uri) navigation.navigate(ERoute.WEB_VIEW, { uri });
    },
  };
};
