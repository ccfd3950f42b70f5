import { createContext } from '../base/createContext';

/**
 * Whether the root stack contains the steps of the checkout; otherwise the bag's stack does. A feature flag
 * decides this once per start: a login during the checkout loads new flags, which must not close the
 * checkout.
 */
const { Provider, useContext } = createContext<{ isInRoot: boolean }>();

export const CheckoutPlaceProvider = Provider;
export const useCheckoutPlace = useContext;
