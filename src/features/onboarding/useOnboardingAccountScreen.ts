import { useNavigation } from '@react-navigation/native';

import { EMenuLoginRegister } from '../../base/enums';
import { ERoute } from '../../navigation/routes';
import { useOnboardingPage } from './useOnboardingPage';

export const useOnboardingAccountScreen = () => {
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
