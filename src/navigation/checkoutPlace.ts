import { createContext } from '../base/createContext';

/**
 * True if the root stack contains the steps of the checkout, false if the bag's stack does. Stays the same
 * until the next start, so that new flags can't close the checkout.
 */
const { Provider, useContext } = createContext<{ isInRoot: boolean }>();

export const CheckoutPlaceProvider = Provider;
export const useCheckoutPlace = useContext;
