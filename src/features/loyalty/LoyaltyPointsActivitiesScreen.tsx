import { useNavigation } from '@react-navigation/native';

import { useGetLoyaltyPointsHistoryQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { useCustomer } from '../../state/customer';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { useLoadFailure } from '../../ui/feedback/useLoadFailure';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { Container } from '../../ui/layout/Container';
import { useDimensions } from '../../ui/layout/useDimensions';
import { LoyaltyPointsActivitiesComponent } from './history/LoyaltyPointsActivitiesComponent';

const useGetLoyaltyPointsHistory = () => {
  const customerId = useCustomer().customerId ?? 0;
  const { languageCode } = useLanguage();
  const query = useGetLoyaltyPointsHistoryQuery({
    variables: { customerId, languageCode },
    skip: !customerId,
    notifyOnNetworkStatusChange: true,
  });
  const loyaltyPointsActivities = query.data?.getLoyaltyPointsHistory ?? undefined;
  return {
    loyaltyPointsActivities,
    // Guests have no list, so a missing list is a failure only for logged-in customers.
    ...useLoadFailure(query, customerId > 0 && !loyaltyPointsActivities),
  };
};

const useLoyaltyPointsActivitiesScreen = () => {
  const navigation = useNavigation();
  return { ...useGetLoyaltyPointsHistory(), handleGoBack: () => navigation.goBack() };
};

/** Lists all orders that have earned points or will earn them. */
export const LoyaltyPointsActivitiesScreen = () => {
  const { t } = useTranslation();
  const { bottomNavHeight } = useDimensions();
  const screen = useLoyaltyPointsActivitiesScreen();
  const { loyaltyPointsActivities } = screen;

  const renderContent = () => {
    if (loyaltyPointsActivities) {
      return (
        <Container style={styles.list}>
          <LoyaltyPointsActivitiesComponent pointsActivities={loyaltyPointsActivities} />
        </Container>
      );
    }
    if (screen.isLoading) return <LoadingIndicator label={t('activityIndicator.loading')} />;
    return screen.failure ? <LoadFailure error={screen.failure} onRetry={screen.retry} /> : null;
  };

  return (
    <ModalWithTitle
      title={t('loyaltyPointsActivities.title')}
      hideTitleOnScroll={false}
      headerProps={{ leftButton: { label: t('header.back'), onPress: screen.handleGoBack } }}
      avoidNavigationBar={false}
      style={{ paddingBottom: bottomNavHeight }}
    >
      {renderContent()}
    </ModalWithTitle>
  );
};

const styles = createStyles({ list: { paddingVertical: '$unit * 4' } });
