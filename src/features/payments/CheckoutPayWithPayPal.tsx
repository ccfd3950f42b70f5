import { EPaymentMethod } from '../../base/enums';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/draftOrder';
import { paypalRoad } from './roads/paypal';

export function CheckoutPayWithPayPal(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.PAYPAL}
      onPress={() => void placeOrder(paypalRoad)}
    />
  );
}
