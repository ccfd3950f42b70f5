import { useState, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { createCheckoutTimers } from './checkoutTimers';

/** Measures the time in the checkout and its side screens. Start times come from `clock.now()`. */
export type CheckoutTimers = ReturnType<typeof createCheckoutTimers> & {
  /** Attempts to pay since the last order. */
  totalAttempts: number;
  setTotalAttempts: (attempts: number) => void;
};

const { Provider, useContext } = createContext<CheckoutTimers>();

export const useCheckoutTime = useContext;

const useCheckoutTimeState = (): CheckoutTimers => {
  const [timers] = useState(createCheckoutTimers);
  const [totalAttempts, setTotalAttempts] = useState(0);
  return { ...timers, totalAttempts, setTotalAttempts };
};

export const CheckoutTimeProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useCheckoutTimeState()}>{children}</Provider>
);
