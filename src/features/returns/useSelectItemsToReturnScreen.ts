import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useState } from 'react';
import { useFormContext } from 'react-hook-form';

import type { ReturnStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { useRedirectionToLoginRegisterScreen } from '../account/useRedirectionToLoginRegisterScreen';
import type { ReturnFormValues } from './returnFormValues';
import type { ReturnItem } from './returnItem';
import { useReturnContext } from './returnRequest';
import {
  hasReturnableItem,
  readChosen,
  toggleItem,
  toSections,
} from './selection/returnableOrders';
import { useReturnableOrder } from './selection/useReturnableOrder';

export const useSelectItemsToReturnScreen = () => {
  const navigation =
    useNavigation<NavigationProp<ReturnStackParams, typeof ERoute.RETURN_ORDER_SELECT_ITEMS>>();
  const { params } =
    useRoute<RouteProp<ReturnStackParams, typeof ERoute.RETURN_ORDER_SELECT_ITEMS>>();
  const { orderId, orderDate, orderCurrency } = params;
  useRedirectionToLoginRegisterScreen(ERoute.TAB_PROFILE, { login_redirect: 'order-history' });
  const { data, isLoading, failure, ...pages } = useReturnableOrder(orderId);
  const { setItems } = useReturnContext();
  const { clearErrors } = useFormContext<ReturnFormValues>();
  const returnableOrders = toSections(data?.collection ?? []);

  const [selection, setSelection] = useState<readonly ReturnItem[]>([]);
  /** How often in a row the customer has pressed the button without choosing an item. */
  const [refusals, setRefusals] = useState(0);
  const wasRefused = refusals > 0;
  const itemsToReturn = readChosen(selection, returnableOrders);
  const isAnswered = !isLoading && !failure;
  const hasItemsToReturn = hasReturnableItem(returnableOrders);

  return {
    ...pages,
    invoiceId: params.invoiceId,
    returnableOrders,
    itemsToReturn,
    isLoading,
    isAnswered,
    failure,
    refusals,
    showSelectReturnItemError: wasRefused && hasItemsToReturn,
    showNoItemsToReturnError:
      isAnswered && !hasItemsToReturn && (wasRefused || returnableOrders.length === 0),
    handleCancel: () => navigation.goBack(),
    handleOnPressItem(item: ReturnItem) {
      setRefusals(0);
      setSelection((chosen) => toggleItem(chosen, item));
    },
    handlePressProceedToReturn() {
      if (itemsToReturn.length === 0) {
        setRefusals(refusals + 1);
        return;
      }
      setRefusals(0);
      clearErrors();
      setItems(
        itemsToReturn.map(({ id, itemId, sku, originalOrderId }) => ({
          id,
          itemId,
          sku,
          originalOrderId,
        })),
        returnableOrders.flatMap(({ data: pieces }) =>
          pieces.flatMap(({ authorizationNumber }) => authorizationNumber || []),
        ),
      );
      navigation.navigate(ERoute.RETURN_ORDER_DETAILS, {
        screen: ERoute.RETURN_ORDER_DETAILS,
        params: { itemsToReturn, orderId, orderDate, orderCurrency },
      });
    },
  };
};
