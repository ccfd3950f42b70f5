import { createContext } from '../base/createContext';

/**
 * Whether the root's stack holds the steps of the checkout, or the bag's. The flag decides once for each
 * start: a login in the middle of a checkout brings new flags, and must not take the checkout away.
 */
const { Provider, useContext } = createContext<{ isInRoot: boolean }>();

export const CheckoutPlaceProvider = Provider;
export const useCheckoutPlace = useContext;
