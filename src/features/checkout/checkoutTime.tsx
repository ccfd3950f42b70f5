import { useState, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { createCheckoutTimers } from './checkoutTimers';

/**
 * Measures the time that customers spend in the checkout and on its side screens, such as the delivery
 * options. If a function takes a start time, pass `clock.now()`.
 */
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
