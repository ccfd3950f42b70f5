import { OrderDetailsItem, type OrderDetailsItemProps } from './OrderDetailsItem';
import { type ReturnDetail, toReturnDetailsItem } from './toReturnDetailsItem';

type ReturnDetailsContainerProps = Pick<
  OrderDetailsItemProps,
  'id' | 'index' | 'formattedDate' | 'currency' | 'onNavigateToProduct'
> & { item: ReturnDetail };

export const ReturnDetailsContainer = ({
  item,
  currency,
  ...props
}: ReturnDetailsContainerProps) => (
  <OrderDetailsItem {...props} {...toReturnDetailsItem(item, currency)} />
);
