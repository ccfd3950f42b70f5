import { useCheckout } from '../checkout/draftOrder';
import { cardFlow } from './flows/card';

export const useCheckoutCreditCard = () => {
  const { placeOrder } = useCheckout();
  return { placeOrderWithCredit: () => placeOrder(cardFlow) };
};
