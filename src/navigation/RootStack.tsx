import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { Platform, useWindowDimensions } from 'react-native';

import { MaintenanceScreen } from '../config/MaintenanceScreen';
import { useDimensions } from '../ui/layout/useDimensions';
import { styleVariables } from '../ui/styleVariables';
import { BagCheckoutNavigator } from './BagCheckoutNavigator';
import { checkoutGroup } from './checkoutGroup';
import { useCheckoutPlace } from './checkoutPlace';
import type { LaunchRoutes } from './launchRoute';
import { checkoutScreens, onboardingScreens, overlayScreens } from './lazyScreens';
import type { RootStackParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import {
  forFade,
  slideFromRight,
  slideUpModal,
  headerlessStack,
  searchCardInterpolator,
} from './stackOptions';
import { TabNavigator } from './TabNavigator';

const Stack = createStackNavigator<RootStackParams>();

const fixedModal: StackNavigationOptions = { ...slideUpModal, gestureEnabled: false };

export const RootStack = ({
  initialRouteName,
}: {
  initialRouteName: LaunchRoutes['launchRoute'];
}) => {
  const { isInRoot } = useCheckoutPlace();
  const { headerAndStatusBarHeight } = useDimensions();
  const { width } = useWindowDimensions();

  // For modals with a list: their content scrolls, so only a swipe that begins at the top closes them.
  const modalWithList: StackNavigationOptions = {
    ...slideUpModal,
    gestureResponseDistance: headerAndStatusBarHeight + 8 * styleVariables.$unit,
  };

  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={initialRouteName}
      screenOptions={{
        ...headerlessStack,
        presentation: 'modal',
        gestureEnabled: Platform.OS === 'ios',
        gestureResponseDistance: width,
      }}
    >
      <Stack.Screen
        name={ERoute.SPLASH_VIDEO}
        component={onboardingScreens[ERoute.SPLASH_VIDEO]}
        options={{ ...slideUpModal, cardStyleInterpolator: forFade }}
      />
      <Stack.Group screenOptions={slideFromRight}>
        <Stack.Screen
          name={ERoute.GENDER_PREFERENCE}
          component={onboardingScreens[ERoute.GENDER_PREFERENCE]}
        />
        <Stack.Screen
          name={ERoute.ENABLE_NOTIFICATIONS}
          component={onboardingScreens[ERoute.ENABLE_NOTIFICATIONS]}
        />
        <Stack.Screen
          name={ERoute.ENABLE_LOCATION_SERVICES}
          component={onboardingScreens[ERoute.ENABLE_LOCATION_SERVICES]}
        />
        <Stack.Screen
          name={ERoute.ENABLE_APP_TRACKING}
          component={onboardingScreens[ERoute.ENABLE_APP_TRACKING]}
        />
        <Stack.Screen
          name={ERoute.ONBOARDING_ACCOUNT}
          component={onboardingScreens[ERoute.ONBOARDING_ACCOUNT]}
        />
        <Stack.Screen name={ERoute.TABS} component={TabNavigator} />
      </Stack.Group>
      <Stack.Screen
        name={ERoute.FILTERS}
        component={overlayScreens[ERoute.FILTERS]}
        options={modalWithList}
      />
      <Stack.Screen
        name={ERoute.SEARCH}
        component={overlayScreens[ERoute.SEARCH]}
        options={{ ...fixedModal, cardStyleInterpolator: searchCardInterpolator }}
      />
      <Stack.Screen
        name={ERoute.SIZE_GUIDE}
        component={overlayScreens[ERoute.SIZE_GUIDE]}
        options={slideUpModal}
      />
      <Stack.Screen
        name={ERoute.LOGIN_REGISTER}
        component={overlayScreens[ERoute.LOGIN_REGISTER]}
        options={modalWithList}
      />
      <Stack.Screen
        name={ERoute.FORGOT_PASSWORD}
        component={overlayScreens[ERoute.FORGOT_PASSWORD]}
        options={slideFromRight}
      />
      <Stack.Screen
        name={ERoute.BAG_CHECKOUT}
        component={BagCheckoutNavigator}
        options={slideUpModal}
      />
      {isInRoot && (
        <>
          {checkoutGroup}
          <Stack.Screen
            name={ERoute.START_CHECKOUT_MODAL}
            component={checkoutScreens[ERoute.START_CHECKOUT]}
            options={slideUpModal}
          />
        </>
      )}
      <Stack.Screen
        name={ERoute.WEB_VIEW}
        component={overlayScreens[ERoute.WEB_VIEW]}
        options={slideUpModal}
      />
      <Stack.Screen
        name={ERoute.SHOP_PREFERENCE}
        component={overlayScreens[ERoute.SHOP_PREFERENCE]}
        options={slideUpModal}
      />
      <Stack.Screen
        name={ERoute.RETURN_ORDER}
        component={overlayScreens[ERoute.RETURN_ORDER]}
        options={fixedModal}
      />
      <Stack.Screen
        name={ERoute.ORDER_CANCELLATION}
        component={overlayScreens[ERoute.ORDER_CANCELLATION]}
        options={fixedModal}
      />
      <Stack.Screen
        name={ERoute.ORDER_EDIT}
        component={overlayScreens[ERoute.ORDER_EDIT]}
        options={fixedModal}
      />
      <Stack.Screen
        name={ERoute.MAINTENANCE}
        component={MaintenanceScreen}
        options={fixedModal}
        listeners={{
          beforeRemove: (event) => {
            // Android's back button must not lead from the maintenance screen into an app without servers.
            if (event.data.action.type === 'GO_BACK') event.preventDefault();
          },
        }}
      />
      <Stack.Screen name={ERoute.QA_DEBUG} component={overlayScreens[ERoute.QA_DEBUG]} />
      <Stack.Screen
        name={ERoute.LOYALTY_DETAILS_OF_SERVICE}
        component={overlayScreens[ERoute.LOYALTY_DETAILS_OF_SERVICE]}
        options={slideUpModal}
      />
      <Stack.Screen
        name={ERoute.CONSENT_FORM}
        component={overlayScreens[ERoute.CONSENT_FORM]}
        options={slideFromRight}
      />
    </Stack.Navigator>
  );
};
