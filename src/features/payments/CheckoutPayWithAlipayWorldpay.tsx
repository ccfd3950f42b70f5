import { EPaymentMethod } from '../../base/enums';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/draftOrder';
import { alipayPageRoad } from './roads/alipayPage';

export function CheckoutPayWithAlipayWorldpay(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.ALIPAY}
      onPress={() => void placeOrder(alipayPageRoad)}
    />
  );
}
