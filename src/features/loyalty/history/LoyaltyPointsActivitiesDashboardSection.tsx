import type { LoyaltyPointsHistoryFragment } from '../../../data/commerce/generated';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { LoyaltyPointsActivitiesComponent } from './LoyaltyPointsActivitiesComponent';
import { LoyaltyPointsActivitiesDashboardHeader } from './LoyaltyPointsActivitiesDashboardHeader';
import { useLoyaltyPointsActivitiesDashboardSection } from './useLoyaltyPointsActivitiesDashboardSection';

type LoyaltyPointsActivitiesDashboardSectionProps = {
  pointsActivities: LoyaltyPointsHistoryFragment;
};

export function LoyaltyPointsActivitiesDashboardSection({
  pointsActivities,
}: LoyaltyPointsActivitiesDashboardSectionProps) {
  const { t } = useTranslation();
  const { hasEntries, openFullScreen } =
    useLoyaltyPointsActivitiesDashboardSection(pointsActivities);
  return (
    <Container style={styles.section}>
      <LoyaltyPointsActivitiesDashboardHeader
        title={t('loyaltyPointsActivities.title')}
        message={pointsActivities.pointsHistoryHeader ?? ''}
        onPress={openFullScreen}
      />
      {hasEntries ? <LoyaltyPointsActivitiesComponent pointsActivities={pointsActivities} /> : null}
    </Container>
  );
}

const styles = createStyles({ section: { gap: '$unit * 6', paddingVertical: '$unit * 3' } });
