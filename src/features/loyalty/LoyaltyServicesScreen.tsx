import { View } from 'react-native';

import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { Container } from '../../ui/layout/Container';
import { useDimensions } from '../../ui/layout/useDimensions';
import { LoyaltyServiceDetailsSection } from './services/LoyaltyServiceDetailsSection';
import { useLoyaltyServicesScreen } from './useLoyaltyServicesScreen';

export const LoyaltyServicesScreen = () => {
  const { headerAndStatusBarHeight: top } = useDimensions();
  const { navigation, t, detailsOfService, pageTitle, isLoading, failure, retry } =
    useLoyaltyServicesScreen();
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
        {failure ? <LoadFailure error={failure} onRetry={retry} /> : null}
      </ModalWithTitle>
      {isLoading ? <LoadingOverlay style={{ top }} /> : null}
    </View>
  );
};

const styles = createStyles({ screen: { flex: 1 } });
