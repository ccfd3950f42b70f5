import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { EventType } from '../../telemetry/analytics/events';
import { logAppEvent } from '../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../telemetry/engagement/braze';
import { BrazeEventName } from '../../telemetry/engagement/brazeNames';
import { useLoadTime } from '../../telemetry/useLoadTime';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { Container } from '../../ui/layout/Container';
import { appTestIDs } from '../../ui/testIDs';
import { ProfileSection } from '../account/ProfileSection';
import { LoyaltyPointsWidget } from './points/LoyaltyPointsWidget';
import { useLoyalty } from './useLoyalty';

const useLoyaltyProfileSection = () => {
  const navigation = useNavigation();
  const { sendBrazeEvent } = useBraze();
  const { loyaltyProfile, translations, failure, refetchLoyaltyProfile } = useLoyalty();
  const isLoading = !loyaltyProfile && !failure;
  useLoadTime('profile_loyalty_widget_loaded', isLoading);
  return {
    isLoading,
    failure,
    retry: refetchLoyaltyProfile,
    translations,
    progressBar: loyaltyProfile?.progressBar,
    pendingPoints: loyaltyProfile?.points?.pending,
    points: loyaltyProfile?.points?.active,
    handleNavigateToLoyaltyDashboard: () => {
      navigation.navigate(ERoute.LOYALTY_DASHBOARD);
      void logAppEvent(EventType.KorvelPlusChevronAccountClicked);
      sendBrazeEvent({ name: BrazeEventName.korvelPlusChevronAccountClicked });
    },
  };
};

/** The customer's points in the profile. A press opens the loyalty dashboard. */
export const LoyaltyProfileSection = () => {
  const { t } = useTranslation();
  const section = useLoyaltyProfileSection();
  const { translations, progressBar, points, pendingPoints } = section;

  const renderContent = () => {
    if (section.failure) {
      return <LoadFailure error={section.failure} onRetry={section.retry} style={styles.failure} />;
    }
    if (section.isLoading) {
      return (
        <View style={styles.loading}>
          <LoadingIndicator label={t('activityIndicator.loading')} />
        </View>
      );
    }
    return progressBar ? (
      <Container style={styles.points}>
        <LoyaltyPointsWidget
          title={translations.currentLevel}
          message={translations.accumulatedPointsFooter}
          points={points ?? 0}
          activeBar={progressBar.activeBar ?? 0}
          pendingBar={progressBar.pendingBar ?? 0}
          pendingPoints={pendingPoints ?? 0}
        />
      </Container>
    ) : null;
  };

  return (
    <ProfileSection
      label={translations.programName}
      testID={appTestIDs.Profile.loyaltyHeading}
      borderLess
      // A failure has a retry button, which couldn't be pressed inside another button.
      isWholeSectionSelectable={!section.failure}
      onPress={section.handleNavigateToLoyaltyDashboard}
    >
      {renderContent()}
    </ProfileSection>
  );
};

// The loading indicator, the points and an error are equally high, so that nothing below them moves.
const room = { marginTop: '$unit * 2', minHeight: '$unit * 16' } as const;

const styles = createStyles({
  loading: room,
  points: room,
  failure: { ...room, paddingVertical: 0 },
});
