import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { ENativeEvent } from '../../base/nativeEventNames';
import { useTranslation } from '../../i18n/useTranslation';
import { monitoring } from '../../platform/monitoring';
import { nativeEvents } from '../../platform/nativeEvents';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { appTestIDs } from '../../ui/testIDs';
import { useLocalizeLink } from '../website/useLocalizeLink';
import { ELinks } from '../website/websiteLinks';
import { ConsentFormContent } from './consent/ConsentFormContent';
import type { ConsentTarget } from './consent/consentItems';
import { useConsentFormContainer } from './consent/useConsentFormContainer';
import { PrivacyPolicy } from './register/PrivacyPolicy';

const ids = appTestIDs.ConsentForm;

const useConsentFormScreen = () => {
  const navigation = useNavigation();
  const { navigateToLocalizeLink } = useLocalizeLink();
  return {
    handleBack: () => navigation.goBack(),
    /** Tells the registration form, which is still open below this screen, to create the account. */
    handleSubmit: () => {
      monitoring.addAction('Consent Form Accepted');
      nativeEvents.emit(ENativeEvent.ACCEPT_CONSENT_FORM);
      navigation.goBack();
    },
    openPage: ({ url, anchor }: ConsentTarget = { url: ELinks.PRIVACY_POLICY }) =>
      navigateToLocalizeLink(url, anchor && `#${anchor}`),
  };
};

/** If the law requires explicit consent, customers give it here before their account is created. */
export const ConsentFormScreen = () => {
  const { t } = useTranslation();
  const { handleBack, handleSubmit, openPage } = useConsentFormScreen();
  const { items, refusals, handleCTAPress } = useConsentFormContainer(handleSubmit);
  return (
    <ModalWithTitle
      title={t('consentForm.navigationTitle')}
      titleTestID={ids.heading}
      headerProps={{
        leftButton: { label: t('header.back'), onPress: handleBack, testID: ids.backButton },
      }}
      footerContent={
        <View style={styles.footer}>
          <View style={styles.privacy}>
            <PrivacyPolicy onPressLink={() => openPage()} />
          </View>
          <Button
            title={t('consentForm.bottomCTA')}
            testID={ids.bottomButton}
            onPress={handleCTAPress}
          />
        </View>
      }
    >
      <ConsentFormContent items={items} refusals={refusals} onNavigateTo={openPage} />
    </ModalWithTitle>
  );
};

const styles = createStyles({
  footer: { paddingHorizontal: '$unit * 2', paddingBottom: '$unit * 2' },
  privacy: { marginTop: '$unit * 6', marginBottom: '$unit * 2' },
});
