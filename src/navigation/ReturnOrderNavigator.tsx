import { createStackNavigator } from '@react-navigation/stack';

import { useRedirectionToLoginRegisterScreen } from '../features/account/useRedirectionToLoginRegisterScreen';
import { NewAddressScreen } from '../features/addresses/NewAddressScreen';
import { ReturnOrderConfirmationScreen } from '../features/returns/ReturnOrderConfirmationScreen';
import { ReturnOrderDetailsScreen } from '../features/returns/ReturnOrderDetailsScreen';
import { ReturnRequestForm } from '../features/returns/ReturnRequestForm';
import { SelectItemsToReturnScreen } from '../features/returns/SelectItemsToReturnScreen';
import { SelectReturnAddressScreen } from '../features/returns/SelectReturnAddressScreen';
import type { ReturnDetailsStackParams, ReturnStackParams } from './routeParams';
import { ERoute } from './routes';
import { screenLayout } from './screenLayout';
import { slideFromRight, slideUpModal, headerlessStack } from './stackOptions';

const DetailsStack = createStackNavigator<ReturnDetailsStackParams>();
const Stack = createStackNavigator<ReturnStackParams>();

const ReturnOrderDetailsNavigator = () => {
  useRedirectionToLoginRegisterScreen(ERoute.TAB_PROFILE, { login_redirect: 'order-history' });
  return (
    <DetailsStack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.RETURN_ORDER_DETAILS}
      screenOptions={{ ...headerlessStack, ...slideFromRight }}
    >
      <DetailsStack.Screen
        name={ERoute.RETURN_ORDER_DETAILS}
        component={ReturnOrderDetailsScreen}
      />
      <DetailsStack.Screen
        name={ERoute.NEW_SHIPPING_ADDRESS}
        component={NewAddressScreen}
        options={slideUpModal}
      />
      <DetailsStack.Screen
        name={ERoute.SELECT_SHIPPING_ADDRESS}
        component={SelectReturnAddressScreen}
      />
    </DetailsStack.Navigator>
  );
};

export const ReturnOrderNavigator = () => (
  <ReturnRequestForm>
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={ERoute.RETURN_ORDER_SELECT_ITEMS}
      screenOptions={{ ...headerlessStack, ...slideFromRight, gestureEnabled: false }}
    >
      <Stack.Screen name={ERoute.RETURN_ORDER_SELECT_ITEMS} component={SelectItemsToReturnScreen} />
      <Stack.Screen name={ERoute.RETURN_ORDER_DETAILS} component={ReturnOrderDetailsNavigator} />
      <Stack.Screen
        name={ERoute.RETURN_ORDER_CONFIRMATION}
        component={ReturnOrderConfirmationScreen}
      />
    </Stack.Navigator>
  </ReturnRequestForm>
);
