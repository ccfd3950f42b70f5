import type { PropsWithChildren } from 'react';

import { createContext } from '../../state/createContext';
import type { CheckoutState } from './checkoutState';
import { closedCheckout } from './closedCheckout';

const { Provider, useContext } = createContext<CheckoutState>();

/** The order in progress, for every screen. */
export const useCheckout = useContext;

export const DraftOrderProvider = ({ children }: PropsWithChildren) => (
  <Provider value={closedCheckout}>{children}</Provider>
);
