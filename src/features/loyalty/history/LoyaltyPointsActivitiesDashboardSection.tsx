import { useNavigation } from '@react-navigation/native';

import type { LoyaltyPointsHistoryFragment } from '../../../data/commerce/generated';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { LoyaltyPointsActivitiesComponent } from './LoyaltyPointsActivitiesComponent';
import { LoyaltyPointsActivitiesDashboardHeader } from './LoyaltyPointsActivitiesDashboardHeader';

/** The loyalty profile contains at most this many entries. If it has that many, there may be more. */
const FULL_SECTION = 10;

const useLoyaltyPointsActivitiesDashboardSection = ({ history }: LoyaltyPointsHistoryFragment) => {
  const navigation = useNavigation();
  const count = history?.length ?? 0;
  const openFullScreen = () => navigation.navigate(ERoute.LOYALTY_POINT_ACTIVITY_SCREEN);
  return {
    hasEntries: count > 0,
    openFullScreen: count >= FULL_SECTION ? openFullScreen : undefined,
  };
};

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
