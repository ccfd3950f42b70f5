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

/** Takes the typed e-mail along to where a new password is asked for. */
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

/** The field above is near. */
const LINK_MARGIN = { top: 14, bottom: 18, left: 10, right: 10 };

const styles = createStyles({
  button: { alignSelf: 'flex-start' },
  // The field keeps room for its message.
  inPlaceOfMessage: { marginTop: '$unit * -3' },
});
