import { createStackNavigator } from '@react-navigation/stack';

import { LoyaltyDashboardScreen } from '../features/loyalty/LoyaltyDashboardScreen';
import { LoyaltyPointsActivitiesScreen } from '../features/loyalty/LoyaltyPointsActivitiesScreen';
import { useAppReview } from '../telemetry/appReview';
import { tabScreens } from './lazyScreens';
import type { ProfileStackParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { shopGroup } from './shopGroup';
import { usePreloadScreens } from './usePreloadScreens';
import { useTabStackOptions } from './useTabStackOptions';

const Stack = createStackNavigator<ProfileStackParams>();

const afterTheProfile = [tabScreens[ERoute.ORDER_HISTORY], tabScreens[ERoute.ORDER_DETAILS]];

export const ProfileNavigator = () => {
  const { shouldPromptReviewOnProfile, promptReview } = useAppReview();
  usePreloadScreens(afterTheProfile);
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.PROFILE}
      screenOptions={useTabStackOptions()}
    >
      <Stack.Screen
        name={ERoute.PROFILE}
        component={tabScreens[ERoute.PROFILE]}
        listeners={{
          focus: () => {
            if (shouldPromptReviewOnProfile()) promptReview();
          },
        }}
      />
      <Stack.Screen name={ERoute.ORDER_HISTORY} component={tabScreens[ERoute.ORDER_HISTORY]} />
      <Stack.Screen name={ERoute.ORDER_DETAILS} component={tabScreens[ERoute.ORDER_DETAILS]} />
      <Stack.Screen name={ERoute.LOYALTY_DASHBOARD} component={LoyaltyDashboardScreen} />
      <Stack.Screen
        name={ERoute.LOYALTY_POINT_ACTIVITY_SCREEN}
        component={LoyaltyPointsActivitiesScreen}
      />
      {shopGroup()}
    </Stack.Navigator>
  );
};
