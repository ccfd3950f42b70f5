import { isReturn, type OrderTileItem } from './returnOrOrder';
import { OrderTile, type OrderTileProps } from './tile/OrderTile';
import { type OpenEntry, useOrderTileContainer } from './tile/useOrderTileContainer';

type OrderTileContainerProps = Pick<OrderTileProps, 'scrollViewStyle' | 'onImageLoadEnd'> & {
  item: OrderTileItem;
  onPress?: OpenEntry;
};

/** A summary of one order or return, for lists. */
export function OrderTileContainer({ item, onPress, ...tileProps }: OrderTileContainerProps) {
  const { formattedItem, handlePress } = useOrderTileContainer(item, onPress);
  return (
    <OrderTile
      {...tileProps}
      {...formattedItem}
      status={item.status}
      isReturn={isReturn(item)}
      formattedPrice={item.totalFormatted ?? ''}
      images={item.items.map(({ imageUrl }) => imageUrl ?? '')}
      onPress={handlePress}
    />
  );
}
