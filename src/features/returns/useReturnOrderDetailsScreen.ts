import {
  type NavigationProp,
  type RouteProp,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';

import type { ReturnDetailsStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { useGetAddresses } from '../addresses/savedAddresses';
import { useGetReturnMethods } from './details/useGetReturnMethods';
import { useReturnContext } from './returnRequest';

type DetailsRoute = typeof ERoute.RETURN_ORDER_DETAILS;

export const useReturnOrderDetailsScreen = () => {
  const navigation = useNavigation<NavigationProp<ReturnDetailsStackParams, DetailsRoute>>();
  const { params } = useRoute<RouteProp<ReturnDetailsStackParams, DetailsRoute>>();
  const isFocused = useIsFocused();
  const { values, reset, loadingReturnItems } = useReturnContext();
  const { addresses } = useGetAddresses();
  const { returnMethods, loading } = useGetReturnMethods({
    countryCode: addresses?.find(({ id }) => id === values.addressId)?.countryCode,
    currencyCode: params.orderCurrency,
    orderDate: params.orderDate,
  });
  return {
    items: params.itemsToReturn,
    returnMethods,
    isLoading: isFocused && (loadingReturnItems || loading),
    handleBack() {
      reset();
      navigation.goBack();
    },
  };
};
