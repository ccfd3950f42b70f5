import { useNavigation } from '@react-navigation/native';
import { useFormState } from 'react-hook-form';

import type { UserCredentials } from '../../../base/storage/credentials';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../../ui/createStyles';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

/** Opens the screen for a new password, and passes on the e-mail address from the login form. */
export function ForgotPasswordButton() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { control, getValues } = useEnclosingForm<UserCredentials>();
  const { errors } = useFormState({ control, name: 'password' });

  const open = () => {
    navigation.navigate(ERoute.FORGOT_PASSWORD, { email: getValues('email') });
    void logAppEvent(EventType.ForgotPassword);
  };

  return (
    <Touchable
      hitSlop={LINK_MARGIN}
      onPress={open}
      testID={appTestIDs.Login.forgotPasswordButton}
      style={[styles.button, !errors.password && styles.inPlaceOfMessage]}
    >
      <Typography size="sm" uppercase underline>
        {t('loginController.forgetPasswordButtonTitle')}
      </Typography>
    </Touchable>
  );
}

/** Smaller at the top, where the password field is close. */
const LINK_MARGIN = { top: 14, bottom: 18, left: 10, right: 10 };

const styles = createStyles({
  // On a small phone with an open keyboard, the login button follows without a gap of its own.
  button: { alignSelf: 'flex-start', marginBottom: '$unit * 3' },
  // Uses the space that the password field keeps for its error message.
  inPlaceOfMessage: { marginTop: '$unit * -3' },
});
