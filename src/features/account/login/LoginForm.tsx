import { useTranslation } from '../../../i18n/useTranslation';
import { LoadingOverlay } from '../../../ui/feedback/LoadingOverlay';
import { Form } from '../../../ui/forms/Form';
import { TextField } from '../../../ui/forms/TextField';
import { getLoginSchema } from '../../../ui/forms/validationSchemas';
import { appTestIDs } from '../../../ui/testIDs';
import { FormArea } from '../forms/FormArea';
import { ForgotPasswordButton } from './ForgotPasswordButton';
import { useLoginForm } from './useLoginForm';

const ids = appTestIDs.Login;

type LoginFormProps = {
  /** What the form begins with, and begins anew with whenever it changes. */
  resetValues: { email?: string };
  navigateBack?: boolean;
};

export function LoginForm({ resetValues, navigateBack }: LoginFormProps) {
  const { t } = useTranslation();
  const { handleSubmit, loading, inputRefCallback, focusNextCallback } = useLoginForm({
    navigateBack,
  });
  return (
    <>
      <FormArea>
        <Form
          validationSchema={getLoginSchema(t)}
          validationMode="onBlur"
          submitTitle={t('loginController.loginButtonTitle')}
          throttleSubmitAction
          onSubmit={handleSubmit}
        >
          <TextField
            name="email"
            label={t('loginController.emailInputFieldTitle')}
            labelTestID={ids.emailLabel}
            placeholder={t('loginController.emailInputFieldPlaceHolder')}
            testID={ids.emailInputbox}
            resetValues={{ email: resetValues.email ?? '', password: '' }}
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
            label={t('loginController.passwordInputFieldTitle')}
            labelTestID={ids.passwordLabel}
            placeholder={t('loginController.passwordInputFieldPlaceHolder')}
            testID={ids.passwordInputbox}
            secureTextEntry
            showPasswordTestID={ids.showPasswordButton}
            hidePasswordTestID={ids.hidePasswordButton}
            autoComplete="password"
            textContentType="password"
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="done"
            fieldRefCallback={(input) => inputRefCallback(2, input)}
          />
          <ForgotPasswordButton />
        </Form>
      </FormArea>
      {loading ? <LoadingOverlay label={t('activityIndicator.loggingInMessage')} /> : null}
    </>
  );
}
