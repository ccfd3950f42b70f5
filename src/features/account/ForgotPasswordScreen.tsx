import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import type { RootStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { InertContent } from '../../ui/feedback/InertContent';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { Form } from '../../ui/forms/Form';
import { FormScrollView } from '../../ui/forms/FormScrollView';
import { SubmitTextField } from '../../ui/forms/SubmitTextField';
import { getForgotPasswordSchema } from '../../ui/forms/validationSchemas';
import { Header } from '../../ui/headers/Header';
import { Container } from '../../ui/layout/Container';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useToastHeight } from '../../ui/toasts/notifications';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { Typography } from '../../ui/Typography';
import { useResetPassword } from './forms/useResetPassword';

/** Requests an e-mail with a link to set a new password. */
export const ForgotPasswordScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.FORGOT_PASSWORD>>();
  const covered = useToastHeight(NotificationsKey.RESET_PW_ERRORS);
  const { handleSubmit, loading } = useResetPassword(({ email }) =>
    // `merge` keeps the route parameters of the login screen below.
    navigation.navigate(ERoute.LOGIN_REGISTER, { email }, { pop: true, merge: true }),
  );

  return (
    <View style={styles.screen}>
      <InertContent isInert={loading}>
        <Header leftButton={{ label: t('header.back'), onPress: navigation.goBack }} />
        <Notifications notificationsKey={NotificationsKey.RESET_PW_ERRORS} />
        <FormScrollView>
          <Container style={[styles.texts, covered > 0 && { marginTop: covered }]}>
            <Typography size="lg" uppercase bold accessibilityRole="header">
              {t('forgotPassword.title')}
            </Typography>
            <Typography>{t('forgotPassword.description')}</Typography>
          </Container>
          <Form
            avoidKeyboard
            useKeyboardAvoidingView={false}
            validationSchema={getForgotPasswordSchema(t)}
            submitTitle={t('forgotPassword.submit')}
            submitTestID="sendResetLinkButton"
            onSubmit={handleSubmit}
          >
            <SubmitTextField
              name="email"
              label={t('forgotPassword.fieldLabel')}
              placeholder={t('forgotPassword.fieldPlaceholder')}
              defaultValue={params?.email ?? ''}
              testID="forgotPasswordEmailInput"
              autoComplete="email"
              keyboardType="email-address"
              textContentType="emailAddress"
              autoCapitalize="none"
              onSubmit={handleSubmit}
            />
          </Form>
        </FormScrollView>
      </InertContent>
      {loading ? <LoadingOverlay label={t('activityIndicator.sending')} /> : null}
      <AndroidNavigationBackground />
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  texts: { marginTop: '$unit * 8', marginBottom: '$unit * 2', gap: '$unit * 2' },
});
