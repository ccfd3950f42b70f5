import { View } from 'react-native';

import { createStyles } from '../../ui/createStyles';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { Container } from '../../ui/layout/Container';
import { LoyaltyServiceDetailsSection } from './services/LoyaltyServiceDetailsSection';
import { useLoyaltyServicesScreen } from './useLoyaltyServicesScreen';

/** The programme's services in full. */
export const LoyaltyServicesScreen = () => {
  const { navigation, t, detailsOfService, pageTitle, isLoading } = useLoyaltyServicesScreen();
  return (
    <View style={styles.screen}>
      <ModalWithTitle
        title={pageTitle ?? ''}
        hideTitleOnScroll={false}
        headerProps={{
          leftButton: { label: t('header.close'), onPress: () => navigation.goBack() },
        }}
      >
        <Container>
          {detailsOfService?.map(({ header, paragraphs }, position) => (
            <LoyaltyServiceDetailsSection
              key={`${position} ${header}`}
              header={header}
              paragraphs={paragraphs}
            />
          ))}
        </Container>
      </ModalWithTitle>
      {isLoading ? <LoadingOverlay /> : null}
    </View>
  );
};

const styles = createStyles({ screen: { flex: 1 } });
