import { useEffect } from 'react';

import { Gender } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { splashModule } from '../../platform/splashModule';
import { useCustomer } from '../../state/customer';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useOnboardingPage } from './useOnboardingPage';
import { useSetGender } from './useSetGender';

const testIDs = appTestIDs.GenderPreference;

const useGenderPreferenceScreen = () => {
  const { preferredGenderHydrated } = useCustomer();
  const { pageCount, goOn } = useOnboardingPage(ERoute.GENDER_PREFERENCE);
  const setGender = useSetGender();

  // Hides the splash screen, which is still visible if no video was shown before.
  useEffect(() => {
    if (preferredGenderHydrated) splashModule.hideSplash();
  }, [preferredGenderHydrated]);

  const handleSetGender = (gender: Gender) => {
    setGender(gender);
    goOn();
  };
  return { handleSetGender, pageCount };
};

export const GenderPreferenceScreen = () => {
  const { t } = useTranslation();
  const { handleSetGender, pageCount } = useGenderPreferenceScreen();
  return (
    <OnboardingScreen
      pageCount={pageCount}
      titleText={t('genderPreference.titleText')}
      titleTestId={testIDs.departmentHeader}
      descriptionText={t('genderPreference.descriptionText')}
      buttons={[
        {
          title: t('genderPreference.womenswearButtonText'),
          pressHandler: () => handleSetGender(Gender.Women),
          testId: testIDs.womenswearButton,
        },
        {
          title: t('genderPreference.menswearButtonText'),
          pressHandler: () => handleSetGender(Gender.Men),
          testId: testIDs.menswearButton,
        },
      ]}
    />
  );
};
