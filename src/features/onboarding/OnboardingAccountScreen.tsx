import { useNavigation } from '@react-navigation/native';

import { EMenuLoginRegister } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useOnboardingPage } from './useOnboardingPage';

const testIDs = appTestIDs.OnboardingAccount;

const useOnboardingAccountScreen = () => {
  const navigation = useNavigation();
  const { pageCount, goOn } = useOnboardingPage(ERoute.ONBOARDING_ACCOUNT);

  const openAccount = (activeTab: EMenuLoginRegister) => () =>
    navigation.navigate(ERoute.LOGIN_REGISTER, {
      activeTab,
      referringScreen: 'ONBOARDING_ACCOUNT',
      onLoginRegisterSuccess: goOn,
    });
  return {
    handleLogin: openAccount(EMenuLoginRegister.LOGIN),
    handleRegister: openAccount(EMenuLoginRegister.REGISTER),
    handleClose: goOn,
    pageCount,
  };
};

export const OnboardingAccountScreen = () => {
  const { t } = useTranslation();
  const { handleLogin, handleRegister, handleClose, pageCount } = useOnboardingAccountScreen();
  return (
    <OnboardingScreen
      pageCount={pageCount}
      titleText={t('onboardingAccount.titleText')}
      titleTestId={testIDs.onboardingAccountHeader}
      buttons={[
        {
          title: t('onboardingAccount.loginButtonText'),
          pressHandler: handleLogin,
          testId: testIDs.loginButton,
        },
        {
          title: t('onboardingAccount.registerButtonText'),
          pressHandler: handleRegister,
          testId: testIDs.registerButton,
          variant: 'secondary',
        },
        {
          title: t('onboardingAccount.closeButton'),
          pressHandler: handleClose,
          testId: testIDs.closeButton,
          variant: 'tertiary',
        },
      ]}
    />
  );
};
