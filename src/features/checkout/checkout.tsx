import {
  useEffect,
  useState,
  useSyncExternalStore,
  type ComponentType,
  type PropsWithChildren,
} from 'react';

import { createContext } from '../../base/createContext';
import { useCustomer } from '../../state/customer';
import { useAfterFirstPicture } from '../home/useAfterFirstPicture';
import { closedCheckout, type ScreenCheckout } from './checkoutState';
import type { Checkout } from './order/createCheckout';
import { loadStartedPayments } from './startedPayments';

const { Provider, useContext } = createContext<ScreenCheckout>();

/** The order in progress, for every screen. */
export const useCheckout = useContext;

const checkoutLoader = createContext<{ isLoaded: boolean; load: () => Promise<void> }>();

/**
 * Loads the checkout's code. Only the checkout's own screens need this: they can't render without the code.
 */
export const useCheckoutLoader = checkoutLoader.useContext;

type LoadedOrder = {
  CheckoutSync?: ComponentType<{ onOpen: (checkout: Checkout) => void }>;
};

const closed: Pick<Checkout, 'subscribe' | 'read'> = {
  subscribe: () => () => {},
  read: () => closedCheckout,
};

/** Loads what an order needs: the checkout's code, and the payments that were started earlier. */
async function loadOrder(): Promise<LoadedOrder> {
  const [{ CheckoutSync }] = await Promise.all([
    import('./order/CheckoutSync'),
    loadStartedPayments(),
  ]);
  return { CheckoutSync };
}

/**
 * Provides the order in progress. Its code loads after the first screen, and only for logged-in customers.
 */
export const DraftOrderProvider = ({ children }: PropsWithChildren) => {
  const { isLoggedIn } = useCustomer();
  const isFirstPictureThere = useAfterFirstPicture();
  const [{ CheckoutSync }, setOrder] = useState<LoadedOrder>({});
  const [{ subscribe, read }, setCheckout] = useState(closed);
  const state = useSyncExternalStore(subscribe, read, read);

  const [load] = useState(() => async () => setOrder(await loadOrder()));
  const isWanted = isLoggedIn && isFirstPictureThere;
  useEffect(() => {
    // If this fails, the first checkout screen tries again.
    if (isWanted) load().catch(() => {});
  }, [isWanted, load]);

  return (
    <Provider value={state}>
      <checkoutLoader.Provider value={{ isLoaded: read !== closed.read, load }}>
        {children}
        {CheckoutSync && <CheckoutSync onOpen={setCheckout} />}
      </checkoutLoader.Provider>
    </Provider>
  );
};
