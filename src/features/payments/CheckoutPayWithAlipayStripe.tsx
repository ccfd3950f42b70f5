import { EPaymentMethod } from '../../base/enums';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckout } from '../checkout/draftOrder';
import { alipayProviderRoad } from './roads/alipayProvider';
import { usePaymentReturns } from './usePaymentReturns';

export function CheckoutPayWithAlipayStripe(props: PlaceOrderButtonProps) {
  const { placeOrder } = useCheckout();
  usePaymentReturns();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.ALIPAY}
      onPress={() => void placeOrder(alipayProviderRoad)}
    />
  );
}
