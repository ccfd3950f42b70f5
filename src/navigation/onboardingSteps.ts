import { EnableAppTracking } from '../features/onboarding/EnableAppTracking';
import { EnableLocationServicesScreen } from '../features/onboarding/EnableLocationServicesScreen';
import { EnableNotificationsScreen } from '../features/onboarding/EnableNotificationsScreen';
import { GenderPreferenceScreen } from '../features/onboarding/GenderPreferenceScreen';
import { OnboardingAccountScreen } from '../features/onboarding/OnboardingAccountScreen';
import { ERoute } from './routes';

export const onboardingSteps = {
  [ERoute.GENDER_PREFERENCE]: GenderPreferenceScreen,
  [ERoute.ENABLE_NOTIFICATIONS]: EnableNotificationsScreen,
  [ERoute.ENABLE_LOCATION_SERVICES]: EnableLocationServicesScreen,
  [ERoute.ENABLE_APP_TRACKING]: EnableAppTracking,
  [ERoute.ONBOARDING_ACCOUNT]: OnboardingAccountScreen,
};
