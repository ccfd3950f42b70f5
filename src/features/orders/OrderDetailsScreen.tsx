import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { LoadingScreen } from '../../ui/headers/LoadingScreen';
import { ModalWithTitle } from '../../ui/headers/ModalWithTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { OrderDetailsActionsOverlay } from './details/OrderDetailsActionsOverlay';
import { OrderDetailsContainer } from './details/OrderDetailsContainer';
import { ReturnDetailsContainer } from './details/ReturnDetailsContainer';
import { useOrderDetailsScreen } from './details/useOrderDetailsScreen';

export const OrderDetailsScreen = () => {
  const { t } = useTranslation();
  const { bottomNavHeight } = useDimensions();
  const screen = useOrderDetailsScreen();
  const { orderDetails, returnDetails, isOrderAReturn, formattedDate } = screen;
  const leftButton = {
    label: t(screen.previousRouteIsOrderConfirmation ? 'header.close' : 'header.back'),
    onPress: screen.handleBack,
  };
  if (!screen.isLoaded) return <LoadingScreen leftButton={leftButton} />;

  return (
    <ModalWithTitle
      title={t(
        `orderDetailsViewController.${isOrderAReturn ? 'returnOrderDetails' : 'orderDetails'}`,
      )}
      headerProps={{
        leftButton,
        rightButton: {
          label: t('orderDetailsViewController.actionTitle'),
          onPress: screen.handleOpenActionsOverlay,
        },
      }}
      notificationsKey={NotificationsKey.ORDER_DETAIL}
      avoidNavigationBar={false}
      style={{ paddingBottom: bottomNavHeight }}
    >
      <View style={styles.blocks}>
        {orderDetails ? (
          <OrderDetailsContainer
            item={orderDetails}
            updatedStatus={screen.updatedStatus}
            isOrderAReturn={isOrderAReturn}
            formattedDate={formattedDate}
            onModifyOrderPress={screen.handleModifyOrderPress}
            onCancelOrderPress={screen.handleCancelOrderPress}
            onTrackOrderPress={screen.handleTrackOrderPress}
            onReturnItemsPress={screen.handleReturnItemsPress}
            onNavigateToProduct={screen.handleNavigateToProduct}
          />
        ) : null}
        {returnDetails?.details?.map((item, index) => (
          <ReturnDetailsContainer
            key={`${returnDetails.authorizationNumber}-${index}`}
            id={returnDetails.authorizationNumber}
            index={index}
            item={item}
            formattedDate={formattedDate}
            currency={returnDetails.currency ?? ''}
            onNavigateToProduct={screen.handleNavigateToProduct}
          />
        ))}
      </View>
      <OrderDetailsActionsOverlay
        isOpen={screen.isActionsOverlayOpen}
        close={screen.handleCloseActionsOverlay}
        actions={screen.actions}
      />
    </ModalWithTitle>
  );
};

const styles = createStyles({ blocks: { paddingBottom: '$unit * 6' } });
