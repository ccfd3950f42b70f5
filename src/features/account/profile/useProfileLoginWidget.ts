import { useNavigation } from '@react-navigation/native';

import { EMenuLoginRegister } from '../../../base/enums';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';

export const useProfileLoginWidget = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const open = (activeTab: EMenuLoginRegister) => () =>
    navigation.navigate(ERoute.LOGIN_REGISTER, { activeTab, referringScreen: 'PROFILE' });
  return {
    t,
    handleOpenLogin: open(EMenuLoginRegister.LOGIN),
    handleOpenRegister: open(EMenuLoginRegister.REGISTER),
  };
};
