import { EPaymentMethod } from '../../base/enums';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/draftOrder';
import { klarnaRoad } from './roads/klarna';
import { usePaymentReturns } from './usePaymentReturns';

export function CheckoutPayWithKlarna(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  usePaymentReturns();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.KLARNA}
      onPress={() => void placeOrder(klarnaRoad)}
    />
  );
}
