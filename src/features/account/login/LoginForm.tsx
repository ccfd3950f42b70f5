import { useTranslation } from '../../../i18n/useTranslation';
import { LoadingOverlay } from '../../../ui/feedback/LoadingOverlay';
import { UnderCover } from '../../../ui/feedback/UnderCover';
import { Form } from '../../../ui/forms/Form';
import { getLoginSchema } from '../../../ui/forms/validationSchemas';
import { appTestIDs } from '../../../ui/testIDs';
import { CredentialFields } from '../forms/CredentialFields';
import { FormArea } from '../forms/FormArea';
import { ForgotPasswordButton } from './ForgotPasswordButton';
import { type AfterLogin, useLoginForm } from './useLoginForm';

type LoginFormProps = {
  /** What the form begins with, and begins anew with whenever it changes. */
  resetValues: { email?: string };
} & AfterLogin;

export function LoginForm({ resetValues, ...afterLogin }: LoginFormProps) {
  const { t } = useTranslation();
  const { handleSubmit, loading } = useLoginForm(afterLogin);
  return (
    <>
      <UnderCover isCovered={loading}>
        <FormArea>
          <Form
            validationSchema={getLoginSchema(t)}
            validationMode="onBlur"
            submitTitle={t('loginController.loginButtonTitle')}
            throttleSubmitAction
            onSubmit={handleSubmit}
          >
            <CredentialFields
              texts="loginController"
              ids={appTestIDs.Login}
              resetValues={{ email: resetValues.email ?? '', password: '' }}
              onSubmit={handleSubmit}
            />
            <ForgotPasswordButton />
          </Form>
        </FormArea>
      </UnderCover>
      {loading ? <LoadingOverlay label={t('activityIndicator.loggingInMessage')} /> : null}
    </>
  );
}
