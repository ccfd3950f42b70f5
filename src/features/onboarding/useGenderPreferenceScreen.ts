import { useEffect } from 'react';

import type { Gender } from '../../base/enums';
import { ERoute } from '../../navigation/routes';
import { splashModule } from '../../platform/splashModule';
import { useCustomer } from '../../state/customer';
import { useOnboardingPage } from './useOnboardingPage';
import { useSetGender } from './useSetGender';

export const useGenderPreferenceScreen = () => {
  const { preferredGenderHydrated } = useCustomer();
  const { pageCount, goOn } = useOnboardingPage(ERoute.GENDER_PREFERENCE);
  const setGender = useSetGender();

  // The launch screen still stands when no video came before, or one that never showed.
  useEffect(() => {
    if (preferredGenderHydrated) splashModule.hideSplash();
  }, [preferredGenderHydrated]);

  const handleSetGender = (gender: Gender) => {
    setGender(gender);
    goOn();
  };
  return { handleSetGender, pageCount };
};
