import type { OrderDetailFragment } from '../../../data/commerce/generated';
import { OrderDetailsItem, type OrderDetailsItemProps } from './OrderDetailsItem';
import { useOrderDetailsContainer } from './useOrderDetailsContainer';

type OrderDetailsContainerProps = Pick<
  OrderDetailsItemProps,
  | 'isOrderAReturn'
  | 'formattedDate'
  | 'onModifyOrderPress'
  | 'onCancelOrderPress'
  | 'onTrackOrderPress'
  | 'onReturnItemsPress'
  | 'onNavigateToProduct'
> & {
  item: OrderDetailFragment;
  updatedStatus?: string;
};

export const OrderDetailsContainer = ({
  item,
  updatedStatus,
  ...props
}: OrderDetailsContainerProps) => (
  <OrderDetailsItem {...props} {...useOrderDetailsContainer(item, updatedStatus)} />
);
