import type { ReactNode } from 'react';

import { createContext } from '../base/createContext';
import { QuentaModule } from '../base/quenta/quentaModule';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import type { StoredSetter } from '../base/storage/storedValue';

QuentaModule.trackLaunchPerformance('StorageProviderLoading');

type StorageState = {
  /** Empty when there is none. */
  cartToken: string;
  setCartToken: StoredSetter<string>;
  isCartTokenHydrated: boolean;
  /** The payment method of the last order; empty if there is none. */
  lastUsedPaymentMethod: string;
  setLastUsedPaymentMethod: StoredSetter<string>;
};

const { Provider, useContext } = createContext<StorageState>();

export const useStorage = useContext;

const useStorageState = (): StorageState => {
  const [cartToken, setCartToken, isCartTokenHydrated] = useStoredState(
    ELocalStorageKey.CART_TOKEN,
    '',
  );
  const [lastUsedPaymentMethod, setLastUsedPaymentMethod] = useStoredState(
    ELocalStorageKey.LAST_USED_PAYMENT_METHOD,
    '',
  );
  return {
    cartToken: cartToken ?? '',
    setCartToken,
    isCartTokenHydrated,
    lastUsedPaymentMethod: lastUsedPaymentMethod ?? '',
    setLastUsedPaymentMethod,
  };
};

export function StorageProvider({ children }: { children: ReactNode }) {
  return <Provider value={useStorageState()}>{children}</Provider>;
}
