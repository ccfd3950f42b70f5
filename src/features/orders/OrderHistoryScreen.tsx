import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../ui/feedback/LoadingIndicator';
import { GridWithTitle } from '../../ui/headers/GridWithTitle';
import { useDimensions } from '../../ui/layout/useDimensions';
import { Menu } from '../../ui/Menu';
import { Typography } from '../../ui/Typography';
import { useOrderHistoryScreen } from './history/useOrderHistoryScreen';
import { EOrderHistoryTab } from './orderEnumerations';
import { OrderTileContainer } from './OrderTileContainer';
import { getOrderKey, type OrderTileItem } from './returnOrOrder';

const { ORDERS, RETURNS } = EOrderHistoryTab;

export const OrderHistoryScreen = () => {
  const { t } = useTranslation();
  const { bottomNavHeight } = useDimensions();
  const screen = useOrderHistoryScreen();
  const { activeTab, list, isOrdersReturnsV2Enabled: isNewer } = screen;
  const data: readonly OrderTileItem[] | undefined = list.data;

  const renderEmptyText = () => {
    if (screen.isOrderHistoryPageDegradedModeEnabled) {
      return t('profile.degradedOrderHistoryMessage');
    }
    return activeTab === ORDERS
      ? t('profile.emptyOrderHistoryMessage')
      : t('OrderHistoryViewController.returnedOrdersEmptyMessage');
  };
  const renderNoEntries = () => {
    if (list.hasFailed) return <LoadFailure error={list.error} onRetry={list.retry} />;
    if (!data && !screen.isOrderHistoryPageDegradedModeEnabled) {
      return <LoadingIndicator label={t('activityIndicator.loading')} />;
    }
    return (
      <Typography size="sm" uppercase style={styles.emptyText}>
        {renderEmptyText()}
      </Typography>
    );
  };

  return (
    <GridWithTitle
      title={t('profile.orderHistory')}
      headerProps={{ leftButton: { label: t('header.back'), onPress: screen.handleBack } }}
      topContent={
        <Menu
          size="sm"
          value={activeTab}
          onPressItem={screen.handlePressMenuItem}
          items={[
            {
              value: ORDERS,
              title: t(`OrderHistoryViewController.${isNewer ? 'orders' : 'allOrders'}`),
            },
            {
              value: RETURNS,
              title: t(`OrderHistoryViewController.${isNewer ? 'returns' : 'returnedOrders'}`),
            },
          ]}
        />
      }
      data={data}
      keyExtractor={(entry, position) => `${getOrderKey(entry)}_${position}`}
      renderItem={({ item, index }) => (
        <OrderTileContainer
          item={item}
          onPress={screen.handleOpenOrderDetails}
          onImageLoadEnd={() => screen.handleImageLoadEnd(index)}
          scrollViewStyle={styles.tile}
        />
      )}
      onEndReached={screen.handleEndReached}
      ListEmptyComponent={<View style={styles.noEntries}>{renderNoEntries()}</View>}
      ListFooterComponent={
        data?.length && list.isPageMissing ? (
          <LoadFailure error={list.pageError} onRetry={screen.handleEndReached} />
        ) : null
      }
      contentContainerStyle={{ paddingBottom: bottomNavHeight }}
    />
  );
};

const styles = createStyles({
  tile: { marginTop: '$unit * 4' },
  noEntries: { paddingTop: '$unit * 33' },
  emptyText: { textAlign: 'center', paddingHorizontal: '$containerPadding' },
});
