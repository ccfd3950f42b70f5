import { useNavigation } from '@react-navigation/native';

import {
  PointsHistoryOrderType,
  type OrderLoyaltyPointsFragment,
} from '../../../data/commerce/generated';
import { ERoute } from '../../../navigation/routes';

export const useLoyaltyPointsActivityComponent = ({
  id,
  isPending,
  type,
}: OrderLoyaltyPointsFragment) => {
  const navigation = useNavigation();
  return {
    isPending,
    isInStore: type === PointsHistoryOrderType.Store,
    handleOpenOrderDetails: () =>
      navigation.navigate(ERoute.ORDER_DETAILS, {
        orderId: Number(id),
        returnAuthorization: null,
        hasOrderConfirmationReferrer: false,
      }),
  };
};
