import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { Container } from '../../ui/layout/Container';
import { useDimensions } from '../../ui/layout/useDimensions';
import { LoyaltyPointsActivitiesComponent } from './history/LoyaltyPointsActivitiesComponent';
import { useLoyaltyPointsActivitiesScreen } from './useLoyaltyPointsActivitiesScreen';

/** All the orders that have brought points. */
export const LoyaltyPointsActivitiesScreen = () => {
  const { t } = useTranslation();
  const { bottomNavHeight } = useDimensions();
  const screen = useLoyaltyPointsActivitiesScreen();
  const { loyaltyPointsActivities } = screen;

  const drawContent = () => {
    if (loyaltyPointsActivities) {
      return (
        <Container style={styles.list}>
          <LoyaltyPointsActivitiesComponent pointsActivities={loyaltyPointsActivities} />
        </Container>
      );
    }
    if (screen.isLoading) return <LoadingIndicator label={t('activityIndicator.loading')} />;
    return screen.hasFailed ? <LoadFailure error={screen.error} onRetry={screen.retry} /> : null;
  };

  return (
    <ModalWithTitle
      title={t('loyaltyPointsActivities.title')}
      hideTitleOnScroll={false}
      headerProps={{ leftButton: { label: t('header.back'), onPress: screen.handleGoBack } }}
      avoidNavigationBar={false}
      style={{ paddingBottom: bottomNavHeight }}
    >
      {drawContent()}
    </ModalWithTitle>
  );
};

const styles = createStyles({ list: { paddingVertical: '$unit * 4' } });
