import { Gender } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { appTestIDs } from '../../ui/testIDs';
import { OnboardingScreen } from './OnboardingScreen';
import { useGenderPreferenceScreen } from './useGenderPreferenceScreen';

const testIDs = appTestIDs.GenderPreference;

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
