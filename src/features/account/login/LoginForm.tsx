import { useRoute } from '@react-navigation/native';
import { type ComponentProps, useEffect } from 'react';

import type { UserCredentials } from '../../../base/storage/credentials';
import { useTranslation } from '../../../i18n/useTranslation';
import { InertContent } from '../../../ui/feedback/InertContent';
import { LoadingOverlay } from '../../../ui/feedback/LoadingOverlay';
import { Form } from '../../../ui/forms/Form';
import { FormScrollView } from '../../../ui/forms/FormScrollView';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { getLoginSchema } from '../../../ui/forms/validationSchemas';
import { appTestIDs } from '../../../ui/testIDs';
import { CredentialFields } from '../forms/CredentialFields';
import { ForgotPasswordButton } from './ForgotPasswordButton';
import { type AfterLogin, useLoginForm } from './useLoginForm';

type LoginFormProps = {
  /** The initial values of the form. When they change, the form is reset to them. */
  resetValues: { email?: string };
} & AfterLogin;

function LoginFields(
  props: Pick<ComponentProps<typeof CredentialFields>, 'resetValues' | 'onSubmit'>,
) {
  const { params } = useRoute();
  const { resetField } = useEnclosingForm<UserCredentials>();
  // Clears the password when the route parameters change, for example after the customer has requested a new
  // one.
  useEffect(() => resetField('password'), [params, resetField]);
  return <CredentialFields texts="loginController" ids={appTestIDs.Login} {...props} />;
}

export function LoginForm({ resetValues, ...afterLogin }: LoginFormProps) {
  const { t } = useTranslation();
  const { handleSubmit, loading } = useLoginForm(afterLogin);
  return (
    <>
      <InertContent isInert={loading}>
        <FormScrollView>
          <Form
            avoidKeyboard
            useKeyboardAvoidingView={false}
            validationSchema={getLoginSchema(t)}
            validationMode="onBlur"
            submitTitle={t('loginController.loginButtonTitle')}
            throttleSubmitAction
            onSubmit={handleSubmit}
          >
            <LoginFields
              resetValues={{ email: resetValues.email ?? '', password: '' }}
              onSubmit={handleSubmit}
            />
            <ForgotPasswordButton />
          </Form>
        </FormScrollView>
      </InertContent>
      {loading ? <LoadingOverlay label={t('activityIndicator.loggingInMessage')} /> : null}
    </>
  );
}
