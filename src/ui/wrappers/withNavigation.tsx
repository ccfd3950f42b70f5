import {
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { ComponentType } from 'react';

export type WithNavigationProps = {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
};

/** Passes the enclosing screen's navigation and route to a class component. */
export const withNavigation = <Props extends object>(
  WrappedView: ComponentType<Props & WithNavigationProps>,
) =>
  function ViewWithNavigation(props: Props) {
    const navigation = useNavigation<NavigationProp<ParamListBase>>();
    const route = useRoute();
    return <WrappedView {...props} navigation={navigation} route={route} />;
  };
