import {
  type NavigationProp,
  type RouteProp,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useGetReturnMethodsQuery } from '../../data/commerce/operations';
import { useLanguage } from '../../i18n/useLanguage';
import type { ReturnDetailsStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { useGetAddresses } from '../addresses/savedAddresses';
import { useReturnContext } from './returnRequest';

type DetailsRoute = typeof ERoute.RETURN_ORDER_DETAILS;

type Parcel = {
  /** The country that the parcel is sent from. */
  countryCode?: string;
  currencyCode: string;
  orderDate: string;
};

/** The ways in which the customer can send the parcel back. */
const useGetReturnMethods = ({ countryCode = '', currencyCode, orderDate }: Parcel) => {
  const { languageCode } = useLanguage();
  const { isMobileReturnMethodsEnabled } = useFeatureFlag();
  const { data, loading } = useGetReturnMethodsQuery({
    variables: { languageCode, countryCode, currencyCode, orderDate },
    skip: !isMobileReturnMethodsEnabled || !countryCode || !currencyCode || !orderDate,
  });
  return { returnMethods: data?.getReturnMethods ?? [], loading };
};

export const useReturnOrderDetailsScreen = () => {
  const navigation = useNavigation<NavigationProp<ReturnDetailsStackParams, DetailsRoute>>();
  const { params } = useRoute<RouteProp<ReturnDetailsStackParams, DetailsRoute>>();
  const isFocused = useIsFocused();
  const { values, giveUp, loadingReturnItems } = useReturnContext();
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
    isSending: loadingReturnItems,
    handleBack() {
      giveUp();
      navigation.goBack();
    },
  };
};
