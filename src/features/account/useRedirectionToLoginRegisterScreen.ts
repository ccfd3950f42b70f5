import { CommonActions, useFocusEffect, useNavigation } from '@react-navigation/native';

import { EMenuLoginRegister } from '../../base/enums';
import type { LoginRegisterRouteParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useCustomer } from '../../state/customer';

type Tab = typeof ERoute.TAB_HOME | typeof ERoute.TAB_SHOP | typeof ERoute.TAB_PROFILE;

/** Sends guests from a members-only screen to the login. If they go back from there, they see `tab`. */
export const useRedirectionToLoginRegisterScreen = (
  tab: Tab = ERoute.TAB_HOME,
  loginParameters?: Pick<LoginRegisterRouteParams, 'login_redirect' | 'banner' | 'type'>,
): void => {
  const navigation = useNavigation();
  const { isLoggedIn, isCustomerIdHydrated } = useCustomer();
  // Callers pass a new object at each render; only its content counts.
  const parameters = JSON.stringify(loginParameters);

  // Only the focused screen redirects. Otherwise, a screen below would replace the one that the customer
  // sees.
  useFocusEffect(() => {
    if (!isCustomerIdHydrated || isLoggedIn) {
      return;
    }
    navigation.dispatch(
      CommonActions.reset({
        index: 1,
        routes: [
          { name: ERoute.TABS, params: { screen: tab } },
          {
            name: ERoute.LOGIN_REGISTER,
            params: { activeTab: EMenuLoginRegister.LOGIN, ...JSON.parse(parameters ?? '{}') },
          },
        ],
      }),
    );
  });
};
