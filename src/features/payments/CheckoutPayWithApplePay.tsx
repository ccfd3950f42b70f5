import { EPaymentMethod } from '../../base/enums';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/draftOrder';
import { createApplePayRoad } from './roads/applePay';

export function CheckoutPayWithApplePay(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  return (
    <CheckoutPlaceOrderButton
      type={EPaymentMethod.APPLE_PAY}
      onPress={() => void placeOrder(createApplePayRoad())}
      {...props}
    />
  );
}
