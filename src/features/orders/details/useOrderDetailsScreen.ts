import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';

import { EDataSource } from '../../../base/enums';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { parseProductDescription } from '../../../data/products/parseProductDescription';
import { useLanguage } from '../../../i18n/useLanguage';
import { openProduct } from '../../../navigation/openProduct';
import type { ProfileStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { locales } from '../../../platform/locales';
import { useLoadTime } from '../../../telemetry/useLoadTime';
import type { LineItem } from '../../bag/lineItems';
import { isReturnedOrder } from '../returnOrOrder';
import { useHandleOrderDetailsLoadError } from '../useHandleOrderDetailsLoadError';
import { useOrderDetails } from '../useOrderDetails';
import { useHelpActions } from './useHelpActions';

export const useOrderDetailsScreen = () => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<ProfileStackParams, typeof ERoute.ORDER_DETAILS>>();
  const { language, localizeDate } = useLanguage();
  const { isMobileOrdersReturnsV2Enabled } = useFeatureFlag();
  const [isActionsOverlayOpen, setIsActionsOverlayOpen] = useState(false);

  const { orderId } = params;
  const { orderDetails, returnDetails, isLoading, error } = useOrderDetails(
    orderId,
    params.returnAuthorization,
  );
  useHandleOrderDetailsLoadError(error);
  const isLoaded = !isLoading && !error;
  useLoadTime('screen_load_time', !isLoaded);

  return {
    isLoaded,
    isOrderAReturn: orderDetails
      ? isReturnedOrder(orderDetails, isMobileOrdersReturnsV2Enabled)
      : isLoaded,
    orderDetails,
    returnDetails,
    formattedDate: orderDetails
      ? localizeDate({
          date: orderDetails.orderDate ?? '',
          hideSeconds: true,
          use24Hour: locales.uses24HourClock(),
        })
      : (returnDetails?.creationDate ?? ''),
    updatedStatus: params.updateOrderStatus,
    previousRouteIsOrderConfirmation: params.hasOrderConfirmationReferrer,
    actions: useHelpActions(orderDetails?.isReturnable ?? false),
    isActionsOverlayOpen,
    handleOpenActionsOverlay: () => setIsActionsOverlayOpen(true),
    handleCloseActionsOverlay: () => setIsActionsOverlayOpen(false),
    handleBack: () => navigation.goBack(),
    handleModifyOrderPress: () => {
      if (orderId !== null) navigation.navigate(ERoute.ORDER_EDIT, { orderId });
    },
    handleCancelOrderPress: () => {
      if (orderId !== null) navigation.navigate(ERoute.ORDER_CANCELLATION, { orderId });
    },
    handleTrackOrderPress: () => {
      const uri = orderDetails?.shipment?.trackingUrl;
      // `incognito`, so that the carrier can't link this visit to the customer's other ones.
      if (uri) navigation.navigate(ERoute.WEB_VIEW, { uri, incognito: true });
    },
    handleReturnItemsPress: () => {
      if (!orderDetails?.payment) return;
      navigation.navigate(ERoute.RETURN_ORDER, {
        screen: ERoute.RETURN_ORDER_SELECT_ITEMS,
        params: {
          invoiceId: orderDetails.invoiceId ?? undefined,
          orderId: orderDetails.orderId,
          orderDate: orderDetails.orderDate ?? '',
          orderCurrency: orderDetails.payment.currency ?? '',
        },
      });
    },
    handleNavigateToProduct: (item: LineItem) => {
      const product = parseProductDescription({
        product: item,
        dataSource: EDataSource.APPSYNC,
        language,
        allowDiscount: true,
      });
      if (product) {
        openProduct({ product, id: String(product.id), dataSource: EDataSource.APPSYNC });
      }
    },
  };
};
