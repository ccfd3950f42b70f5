import { useTranslation } from '../../i18n/useTranslation';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useOnboardingAccountScreen } from './useOnboardingAccountScreen';

const testIDs = appTestIDs.OnboardingAccount;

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
