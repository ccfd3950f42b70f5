import { useRoute } from '@react-navigation/native';
import { type ComponentProps, useEffect } from 'react';

import type { UserCredentials } from '../../../base/storage/credentials';
import { useTranslation } from '../../../i18n/useTranslation';
import { LoadingOverlay } from '../../../ui/feedback/LoadingOverlay';
import { InertContent } from '../../../ui/feedback/InertContent';
import { Form } from '../../../ui/forms/Form';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { getLoginSchema } from '../../../ui/forms/validationSchemas';
import { appTestIDs } from '../../../ui/testIDs';
import { CredentialFields } from '../forms/CredentialFields';
import { FormScrollView } from '../forms/FormScrollView';
import { ForgotPasswordButton } from './ForgotPasswordButton';
import { type AfterLogin, useLoginForm } from './useLoginForm';

type LoginFormProps = {
  /** What the form begins with, and begins anew with whenever it changes. */
  resetValues: { email?: string };
} & AfterLogin;

function LoginFields(
  props: Pick<ComponentProps<typeof CredentialFields>, 'resetValues' | 'onSubmit'>,
) {
  const { params } = useRoute();
  const { resetField } = useEnclosingForm<UserCredentials>();
  // An e-mail for a new password, and its link, give the screen new parameters: the old password is void.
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
