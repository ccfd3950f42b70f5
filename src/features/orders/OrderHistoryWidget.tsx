import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';
import { ProfileSection } from '../account/ProfileSection';
import { OrderTileContainer } from './OrderTileContainer';
import { getOrderKey, type OrderTileItem } from './returnOrOrder';
import { useOpenOrderDetails } from './useOpenOrderDetails';
import { useOrderHistoryWidget } from './widget/useOrderHistoryWidget';

const ids = appTestIDs.Profile;

function OrderHistoryItems({ items }: { items: readonly OrderTileItem[] }) {
  const handleOpenOrderDetails = useOpenOrderDetails();
  return (
    <View style={styles.list}>
      {items.map((item) => (
        <OrderTileContainer key={getOrderKey(item)} item={item} onPress={handleOpenOrderDetails} />
      ))}
    </View>
  );
}

/** The customer's latest orders, in the profile. */
export const OrderHistoryWidget = () => {
  const { t } = useTranslation();
  const widget = useOrderHistoryWidget();
  const { orders, itemsSubset, isOrderHistoryPageDegradedModeEnabled: isOff } = widget;

  const renderContent = () => {
    if (itemsSubset.length > 0) return <OrderHistoryItems items={itemsSubset} />;
    if (orders.hasFailed) return <LoadFailure error={orders.error} onRetry={orders.retry} />;
    if (!orders.data && !isOff) {
      return (
        <View style={{ height: widget.usualHeight }}>
          <LoadingIndicator label={t('activityIndicator.loading')} />
        </View>
      );
    }
    return (
      <Typography testID={ids.orderHistoryText} style={styles.text}>
        {t(isOff ? 'profile.degradedOrderHistoryMessage' : 'profile.emptyOrderHistoryMessage')}
      </Typography>
    );
  };

  if (!widget.hasCustomer) return null;
  return (
    <ProfileSection
      label={t('profile.orderHistory')}
      borderLess
      onPress={itemsSubset.length > 0 && !isOff ? widget.handleOrderHistoryScreen : undefined}
      testID={ids.orderHistoryHeading}
    >
      {renderContent()}
    </ProfileSection>
  );
};

const styles = createStyles({
  list: { gap: '$unit * 4' },
  text: { paddingHorizontal: '$containerPadding' },
});
