import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingScreen } from '../../ui/headers/LoadingScreen';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { Container } from '../../ui/layout/Container';
import { useDimensions } from '../../ui/layout/useDimensions';
import { appTestIDs } from '../../ui/testIDs';
import { LoyaltyPointsActivitiesDashboardSection } from './history/LoyaltyPointsActivitiesDashboardSection';
import { LoyaltyComparisonTable } from './levels/LoyaltyComparisonTable';
import { LoyaltyLinksSection } from './links/LoyaltyLinksSection';
import { LoyaltyLinksV2Container } from './links/LoyaltyLinksV2Container';
import { LoyaltyActiveRewards } from './perks/LoyaltyActiveRewards';
import { LoyaltyPointsWidget } from './points/LoyaltyPointsWidget';
import { useLoyaltyDashboardScreen } from './useLoyaltyDashboardScreen';

const ids = appTestIDs.loyaltyDashboard;

export const LoyaltyDashboardScreen = () => {
  const { t } = useTranslation();
  const { bottomNavHeight } = useDimensions();
  const dashboard = useLoyaltyDashboardScreen();
  const { translations, progressBar, availablePerksGrid, points } = dashboard;
  const leftButton = {
    label: t('header.back'),
    onPress: dashboard.handleGoBack,
    testID: ids.backButton,
  };
  if (dashboard.isLoading) return <LoadingScreen leftButton={leftButton} />;

  return (
    <ModalWithTitle
      title={translations.programName}
      titleTestID={ids.titleText}
      headerProps={{ leftButton }}
      avoidNavigationBar={false}
      style={{ paddingBottom: bottomNavHeight }}
    >
      {dashboard.failure ? (
        <LoadFailure error={dashboard.failure} onRetry={dashboard.retry} />
      ) : (
        <Container style={styles.points}>
          {progressBar && dashboard.displayLoyaltyPointsWidget ? (
            <LoyaltyPointsWidget
              title={translations.currentLevel}
              message={translations.accumulatedPointsFooter}
              activeBar={progressBar.activeBar ?? 0}
              pendingBar={progressBar.pendingBar ?? 0}
              pendingPoints={points.pending}
              points={points.active}
            />
          ) : null}
        </Container>
      )}
      {dashboard.displayLoyaltyRewardsWidget ? (
        <Container style={styles.perks}>
          <LoyaltyActiveRewards
            perks={dashboard.perkWidgets}
            title={translations.activeServicesHeader}
          />
        </Container>
      ) : null}
      {availablePerksGrid ? (
        <View style={styles.levels}>
          <LoyaltyComparisonTable
            availablePerks={availablePerksGrid}
            perksGridHeaderMessage={translations.perksGridHeader}
            gridTitle={translations.programLevel}
            programDescription={translations.programDescription}
            programType={dashboard.programType}
            levelId={dashboard.levelId}
          />
        </View>
      ) : null}
      {dashboard.isLoyaltyPointsActivitiesEnabled && dashboard.loyaltyPointsActivities ? (
        <LoyaltyPointsActivitiesDashboardSection
          pointsActivities={dashboard.loyaltyPointsActivities}
        />
      ) : null}
      {dashboard.isLoyaltyV2Enabled ? (
        <LoyaltyLinksV2Container openWebview={dashboard.openWebview} />
      ) : (
        <LoyaltyLinksSection />
      )}
    </ModalWithTitle>
  );
};

const styles = createStyles({
  points: { paddingVertical: '$unit * 4', borderBottomWidth: 1, borderColor: '$dividerColor' },
  perks: { paddingVertical: '$unit * 4', borderBottomWidth: 1, borderColor: '$dividerColor' },
  levels: { backgroundColor: '$backgroundColorDefault' },
});
