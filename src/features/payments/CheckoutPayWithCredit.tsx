import { EPaymentMethod } from '../../base/enums';
import {
  CheckoutPlaceOrderButton,
  type PlaceOrderButtonProps,
} from '../checkout/CheckoutPlaceOrderButton';
import { useCheckoutCreditCard } from './useCheckoutCreditCard';

export function CheckoutPayWithCredit(props: PlaceOrderButtonProps) {
  const { placeOrderWithCredit } = useCheckoutCreditCard();
  return (
    <CheckoutPlaceOrderButton
      {...props}
      type={EPaymentMethod.CREDIT_CARD}
      onPress={() => void placeOrderWithCredit()}
    />
  );
}
