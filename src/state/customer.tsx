import type { ReactNode } from 'react';

import { createContext } from '../base/createContext';
import { useCustomerState, type CustomerState } from './useCustomerState';

const { Provider, useContext } = createContext<CustomerState>();

export const useCustomer = useContext;

export function CustomersProvider({ children }: { children: ReactNode }) {
  return <Provider value={useCustomerState()}>{children}</Provider>;
}
