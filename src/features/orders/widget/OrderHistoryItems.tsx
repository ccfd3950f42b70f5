import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { getOrderKey } from '../getOrderKey';
import { OrderTileContainer } from '../OrderTileContainer';
import type { OrderTileItem } from '../tile/useOrderTileContainer';
import { useOpenOrderDetails } from '../useOpenOrderDetails';

export function OrderHistoryItems({ items }: { items: readonly OrderTileItem[] }) {
  const handleOpenOrderDetails = useOpenOrderDetails();
  return (
    <View style={styles.list}>
      {items.map((item) => (
        <OrderTileContainer key={getOrderKey(item)} item={item} onPress={handleOpenOrderDetails} />
      ))}
    </View>
  );
}

const styles = createStyles({ list: { gap: '$unit * 4' } });
