import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { EMenuLoginRegister } from '../../../base/enums';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';

const ids = appTestIDs.Profile;

const useProfileLoginWidget = () => {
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

export function ProfileLoginWidget({ isLoyaltyEnabled }: { isLoyaltyEnabled: boolean }) {
  const { t, handleOpenLogin, handleOpenRegister } = useProfileLoginWidget();
  return (
    <Container>
      <Typography
        testID={isLoyaltyEnabled ? ids.loyaltyLoggedoutUserText : ids.wishlistLoggedoutUserText}
      >
        {t(isLoyaltyEnabled ? 'profile.loyaltyLoginInfo' : 'profile.wishlistLoginInfo')}
      </Typography>
      <View style={styles.buttons}>
        <Button
          title={t('loginRegister.login')}
          testID={ids.loginButton}
          onPress={handleOpenLogin}
          style={styles.button}
        />
        <Button
          variant="secondary"
          title={t('loginRegister.register')}
          testID={ids.registerButton}
          onPress={handleOpenRegister}
          style={styles.button}
        />
      </View>
    </Container>
  );
}

const styles = createStyles({
  buttons: {
    flexDirection: 'row',
    gap: '$unit',
    marginTop: '$unit * 4',
    paddingVertical: '$unit * 2',
  },
  button: { flex: 1 },
});
