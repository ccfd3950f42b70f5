import { View } from 'react-native';

import { Gender } from '../../../base/enums';
import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { InertContent } from '../../../ui/feedback/InertContent';
import { LoadingOverlay } from '../../../ui/feedback/LoadingOverlay';
import { Form } from '../../../ui/forms/Form';
import { FormScrollView } from '../../../ui/forms/FormScrollView';
import { RadioField } from '../../../ui/forms/RadioField';
import { appTestIDs } from '../../../ui/testIDs';
import { CredentialFields } from '../forms/CredentialFields';
import type { AfterLogin } from '../login/useLoginForm';
import { PrivacyPolicy } from './PrivacyPolicy';
import { useRegisterForm } from './useRegisterForm';

const ids = appTestIDs.Register;

export function RegisterForm(afterLogin: AfterLogin) {
  const { t } = useTranslation();
  const form = useRegisterForm(afterLogin);
  return (
    <>
      <InertContent isInert={form.loading}>
        <FormScrollView>
          <Form
            avoidKeyboard
            useKeyboardAvoidingView={false}
            validationSchema={form.validationSchema}
            validationMode="onBlur"
            submitTitle={form.ctaTitle}
            submitTestID={ids.createAccountButton}
            throttleSubmitAction
            onSubmit={form.handleSubmit}
          >
            <CredentialFields
              texts="registerController"
              ids={ids}
              // `oneTimeCode` keeps iOS from offering to save the password before the account exists.
              passwordContentType={form.isAskedForConsent ? 'oneTimeCode' : 'password'}
              onSubmit={form.handleSubmit}
            />
            <RadioField
              name="gender"
              label={t('registerController.signUpLabelMessage')}
              radioStyle={{ uppercase: true }}
              options={[
                {
                  label: t('registerController.optionTextForWomen'),
                  value: Gender.Women,
                  testID: ids.womenswearOption,
                  labelTestID: ids.womenswearNLText,
                },
                {
                  label: t('registerController.optionTextForMen'),
                  value: Gender.Men,
                  testID: ids.menswearOption,
                  labelTestID: ids.menswearNLText,
                },
                {
                  label: t('registerController.optionTextForNoThanks'),
                  value: 'none',
                  testID: ids.everythingelseOption,
                  labelTestID: ids.everythingelseNLText,
                },
              ]}
            />
            {form.isAskedForConsent ? null : (
              <View style={styles.privacy}>
                <PrivacyPolicy
                  onPressLink={form.handleOpenPrivacyPolicy}
                  testID={ids.signUpEmailUpdateAndPromotionText}
                />
              </View>
            )}
          </Form>
        </FormScrollView>
      </InertContent>
      {form.loading ? <LoadingOverlay label={t('activityIndicator.registeringMessage')} /> : null}
    </>
  );
}

const styles = createStyles({
  privacy: { flexGrow: 1, justifyContent: 'flex-end', marginBottom: '$unit * 2' },
});
