import { createContext } from '../base/createContext';

/**
 * Whether the root stack contains the steps of the checkout. If not, the bag's stack does. The feature flag
 * for this is read only once per start, so that new flags after a login can't close the checkout.
 */
const { Provider, useContext } = createContext<{ isInRoot: boolean }>();

export const CheckoutPlaceProvider = Provider;
export const useCheckoutPlace = useContext;
