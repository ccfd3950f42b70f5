import { useCheckout } from '../checkout/draftOrder';
import { cardRoad } from './roads/card';

export const useCheckoutCreditCard = () => {
  const { placeOrder } = useCheckout();
  return { placeOrderWithCredit: () => placeOrder(cardRoad) };
};
