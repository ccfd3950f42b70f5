import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { Gender } from '../../../state/enums';
import { createStyles } from '../../../ui/createStyles';
import { LoadingOverlay } from '../../../ui/feedback/LoadingOverlay';
import { Form } from '../../../ui/forms/Form';
import { RadioField } from '../../../ui/forms/RadioField';
import { TextField } from '../../../ui/forms/TextField';
import { appTestIDs } from '../../../ui/testIDs';
import { FormArea } from '../forms/FormArea';
import { PrivacyPolicy } from './PrivacyPolicy';
import { useRegisterForm } from './useRegisterForm';

const ids = appTestIDs.Register;

const ONE_TIME_CODE_TEXT_CONTENT_TYPE = 'oneTimeCode';

export function RegisterForm({ navigateBack }: { navigateBack?: boolean }) {
  const { t } = useTranslation();
  const form = useRegisterForm({ navigateBack });
  const { inputRefCallback, focusNextCallback } = form;
  return (
    <>
      <FormArea>
        <Form
          validationSchema={form.validationSchema}
          validationMode="onBlur"
          submitTitle={form.ctaTitle}
          submitTestID={ids.createAccountButton}
          throttleSubmitAction
          onSubmit={form.handleSubmit}
        >
          <TextField
            name="email"
            label={t('registerController.emailInputFieldTitle')}
            labelTestID={ids.emailLabel}
            placeholder={t('registerController.emailInputFieldPlaceHolder')}
            testID={ids.emailInputbox}
            autoComplete="email"
            keyboardType="email-address"
            textContentType="emailAddress"
            autoCapitalize="none"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => focusNextCallback(2)}
            fieldRefCallback={(input) => inputRefCallback(1, input)}
          />
          <TextField
            name="password"
            label={t('registerController.passwordInputFieldTitle')}
            labelTestID={ids.passwordLabel}
            placeholder={t('registerController.passwordInputFieldPlaceHolder')}
            testID={ids.passwordInputbox}
            secureTextEntry
            autoComplete="password"
            textContentType={
              form.shouldDisplayRememberPasswordPrompt
                ? 'password'
                : ONE_TIME_CODE_TEXT_CONTENT_TYPE
            }
            autoCapitalize="none"
            returnKeyType="done"
            fieldRefCallback={(input) => inputRefCallback(2, input)}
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
          {form.shouldShowBottomPrivacyPolicy ? (
            <View style={styles.privacy}>
              <PrivacyPolicy
                onPressLink={form.handleOpenPrivacyPolicy}
                testID={ids.signUpEmailUpdateAndPromotionText}
              />
            </View>
          ) : null}
        </Form>
      </FormArea>
      {form.loading ? <LoadingOverlay label={t('activityIndicator.registeringMessage')} /> : null}
    </>
  );
}

const styles = createStyles({
  privacy: { flexGrow: 1, justifyContent: 'flex-end', marginBottom: '$unit * 2' },
});
