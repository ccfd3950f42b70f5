import { View } from 'react-native';

import { EMenuLoginRegister } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { VisuallyHiddenTitle } from '../../ui/headers/VisuallyHiddenTitle';
import { Menu } from '../../ui/Menu';
import { appTestIDs } from '../../ui/testIDs';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useToastHeight } from '../../ui/toasts/notifications';
import { Notifications } from '../../ui/toasts/NotificationsHost';
import { LoginForm } from './login/LoginForm';
import { RegisterForm } from './register/RegisterForm';
import { useLoginRegisterScreen } from './useLoginRegisterScreen';

type LoginRegisterScreenProps = { navigateBack?: boolean; banner?: string };

/** Login and registration, each in its own tab. */
export const LoginRegisterScreen = ({ navigateBack, banner }: LoginRegisterScreenProps) => {
  const { t } = useTranslation();
  const screen = useLoginRegisterScreen({ banner });
  const { activeTab } = screen;
  const covered = useToastHeight(
    NotificationsKey.LOGIN_REGISTER_ERRORS,
    NotificationsKey.LOGIN_REGISTER_CONFIRMATIONS,
  );
  const isLogin = activeTab === EMenuLoginRegister.LOGIN;
  const tabIDs = isLogin ? appTestIDs.Login : appTestIDs.Register;

  return (
    <View style={styles.screen}>
      <VisuallyHiddenTitle>
        {t(isLogin ? 'loginRegister.login' : 'loginRegister.register')}
      </VisuallyHiddenTitle>
      <Header
        leftButton={{
          label: t('header.close'),
          onPress: screen.handleClose,
          testID: appTestIDs.Register.closeButton,
        }}
      />
      {screen.isLeaving ? null : (
        <>
          <Notifications notificationsKey={NotificationsKey.LOGIN_REGISTER_CONFIRMATIONS} />
          <Notifications notificationsKey={NotificationsKey.LOGIN_REGISTER_ERRORS} />
          <Menu
            size="lg"
            border={false}
            style={[styles.tabs, covered > 0 && { marginTop: covered }]}
            value={activeTab}
            onPressItem={screen.handleChangeActiveTab}
            items={[
              {
                title: t('loginRegister.login'),
                value: EMenuLoginRegister.LOGIN,
                testID: tabIDs.loginButton,
              },
              {
                title: t('loginRegister.register'),
                value: EMenuLoginRegister.REGISTER,
                testID: tabIDs.registerButton,
              },
            ]}
          />
          {isLogin ? (
            <LoginForm
              resetValues={{ email: screen.email }}
              navigateBack={navigateBack}
              onLoggedIn={screen.handleLoggedIn}
            />
          ) : (
            <RegisterForm navigateBack={navigateBack} onLoggedIn={screen.handleLoggedIn} />
          )}
          <AndroidNavigationBackground />
        </>
      )}
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  tabs: { marginTop: '$unit * 8', marginBottom: '$unit * 2' },
});
