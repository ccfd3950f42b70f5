import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { timings } from '../../../ui/timings';
import { PayButton } from '../../payments/checkoutPaymentMethods';
import { useCheckout } from '../checkout';
import { useAppState } from './useAppState';

/** Whether the price is new to the customer. After a second on the screen, it counts as seen. */
const usePriceSeen = (isCovered: boolean): boolean => {
  const { unseenPrice, setPriceSeen } = useCheckout();
  const isFocused = useIsFocused();
  const appState = useAppState();
  const isInSight = isFocused && !isCovered && appState !== 'background';

  useEffect(() => {
    if (!isInSight || unseenPrice === undefined) return undefined;
    const timer = setTimeout(setPriceSeen, timings.time1000, unseenPrice);
    return () => clearTimeout(timer);
  }, [isInSight, unseenPrice, setPriceSeen]);

  return unseenPrice !== undefined;
};

type PlaceOrderFooterProps = {
  isLoading: boolean;
  /** True if the price is missing, or hidden by an overlay. */
  isCovered: boolean;
};

/** The pay button for the chosen payment method. */
export function PlaceOrderFooter({ isLoading, isCovered }: PlaceOrderFooterProps) {
  const { order } = useCheckout();
  const isPriceNew = usePriceSeen(isCovered);
  return (
    <View style={styles.bar}>
      <PayButton
        disabled={isLoading || isCovered || isPriceNew}
        label={order?.legalEntity?.placeOrderButton?.text ?? undefined}
        testID={appTestIDs.Checkout.placeOrderButton}
      />
    </View>
  );
}

const styles = createStyles({
  bar: {
    height: '$unit * 13',
    padding: '$unit * 2',
    borderTopWidth: 1,
    borderColor: '$dividerColor',
    backgroundColor: '$backgroundColorDefault',
  },
});
