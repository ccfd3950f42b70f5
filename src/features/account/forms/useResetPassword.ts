import { Variant } from '../../../base/toast';
import { useResetPasswordMutation } from '../../../data/commerce/operations';
import { describeFailure } from '../../../data/errors/describeFailure';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { useTranslation } from '../../../i18n/useTranslation';
import { AuthenticationModule } from '../../../session/authenticationModule';
import { useAuthentication } from '../../../session/useAuthentication';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useAuthSubmit } from './useAuthSubmit';

type FormData = { email: string };

/** Requests an e-mail with a link to set a new password. The login screen then shows a confirmation. */
export const useResetPassword = (onSuccess?: (formData: FormData) => void) => {
  const { t } = useTranslation();
  const { isAuthV2Enabled } = useAuthentication();
  const { addNotification } = useNotification();
  const [resetPassword] = useResetPasswordMutation();
  const { attempt, loading } = useAuthSubmit(NotificationsKey.RESET_PW_ERRORS, {
    async send({ email }: FormData) {
      if (isAuthV2Enabled) await AuthenticationModule.resetPassword(email);
      else await resetPassword({ variables: { email } });
    },
    onSuccess(_answer, { email }) {
      onSuccess?.({ email });
      addNotification(NotificationsKey.LOGIN_REGISTER_CONFIRMATIONS, {
        variant: Variant.CONFIRMATION,
        message: t('forgotPassword.confirmation', { email }),
      });
    },
    onFailure: (error) => describeFailure(error, EErrorPath.LOGIN, t),
  });
  return { handleSubmit: attempt, loading };
};
