import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import {
  type OrderLoyaltyPointsFragment,
  PointsHistoryOrderType,
} from '../../../data/commerce/generated';
import { ERoute } from '../../../navigation/routes';
import { createStyles } from '../../../ui/createStyles';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';

const useLoyaltyPointsActivityComponent = ({ id, isPending, type }: OrderLoyaltyPointsFragment) => {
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

type LoyaltyPointsActivityComponentProps = { pointsActivity: OrderLoyaltyPointsFragment };

/** An order, with the points that it has earned or will earn. */
export function LoyaltyPointsActivityComponent({
  pointsActivity,
}: LoyaltyPointsActivityComponentProps) {
  const { handleOpenOrderDetails, isPending, isInStore } =
    useLoyaltyPointsActivityComponent(pointsActivity);
  const color = isPending && styles.pending;
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Typography style={color}>{pointsActivity.orderCreationDate}</Typography>
        {isInStore ? (
          <Typography style={color}>{pointsActivity.inStorePurchaseText}</Typography>
        ) : (
          <Touchable
            accessibilityRole="link"
            hitSlop={ORDER_MARGIN}
            onPress={handleOpenOrderDetails}
            style={styles.order}
          >
            <Typography underline style={color}>{`#${pointsActivity.invoiceId ?? ''}`}</Typography>
          </Touchable>
        )}
        {isPending ? (
          <Typography style={[styles.status, color]}>{pointsActivity.pendingStatusText}</Typography>
        ) : null}
      </View>
      <Typography style={color}>{`+${pointsActivity.points ?? 0}`}</Typography>
    </View>
  );
}

/** The touch area also covers the date above, which can't be pressed. */
const ORDER_MARGIN = { top: 22, bottom: 5, left: 12, right: 12 };

const styles = createStyles({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  texts: { flexShrink: 1, marginRight: '$unit * 2' },
  order: { alignSelf: 'flex-start' },
  status: { marginTop: '$unit' },
  pending: { color: '$textColorSecondary' },
});
