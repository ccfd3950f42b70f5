import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { appTestIDs } from '../../ui/testIDs';
import { ConsentFormContent } from './consent/ConsentFormContent';
import { useConsentFormContainer } from './consent/useConsentFormContainer';
import { useConsentFormScreen } from './consent/useConsentFormScreen';
import { PrivacyPolicy } from './register/PrivacyPolicy';

const ids = appTestIDs.ConsentForm;

/** Where the law asks for explicit consent, an account begins here. */
export const ConsentFormScreen = () => {
  const { t } = useTranslation();
  const { handleBack, handleSubmit, openPage } = useConsentFormScreen();
  const { items, handleCTAPress } = useConsentFormContainer(handleSubmit);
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
      <ConsentFormContent items={items} onNavigateTo={openPage} />
    </ModalWithTitle>
  );
};

const styles = createStyles({
  footer: { paddingHorizontal: '$unit * 2', paddingBottom: '$unit * 2' },
  privacy: { marginTop: '$unit * 6', marginBottom: '$unit * 2' },
});
