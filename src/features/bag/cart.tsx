import { useLayoutEffect, useState, useSyncExternalStore, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { ENativeEvent } from '../../base/nativeEventNames';
import { useAutoRetry } from '../../base/useAutoRetry';
import { useNativeEvent } from '../../base/useNativeEvent';
import { useLanguage } from '../../i18n/useLanguage';
import { useCountry } from '../../state/country';
import { useCustomer } from '../../state/customer';
import { useStorage } from '../../state/storage';
import { useGetAddresses } from '../addresses/savedAddresses';
import { useCheckout } from '../checkout/checkout';
import { createCartHolder } from './record/createCartHolder';
import { useSanitizedCartFetch } from './record/useSanitizedCartFetch';

type CartState = ReturnType<typeof useCartState>;

/** The country to which the bag would be shipped, as an upper-case code. Prices and taxes depend on it. */
const useCartCountry = () => {
  const { country } = useCountry();
  const { defaultAddress } = useGetAddresses();
  const { shippingAddress } = useCheckout();
  return (shippingAddress?.countryCode ?? defaultAddress?.countryCode ?? country).toUpperCase();
};

export const useCartState = () => {
  const { languageCode } = useLanguage();
  const { customerId, isCustomerIdHydrated } = useCustomer();
  const { cartToken, setCartToken, isCartTokenHydrated } = useStorage();
  const country = useCartCountry();

  const [holder] = useState(() =>
    createCartHolder((token, replaces) =>
      setCartToken(
        // Keep any stored token other than `replaces`: it may belong to the customer's real bag.
        replaces === undefined ? token : (stored) => ((stored ?? '') === replaces ? token : stored),
      ),
    ),
  );
  const record = useSyncExternalStore(holder.subscribe, holder.state, holder.state);
  const {
    cart,
    customerId: cartCustomerId,
    isFetching: loadingCart,
    error,
    sanitizedItems,
  } = record;
  const loadingDeleteItemsFromCart = record.changesUnderWay > 0;

  const isReady = isCustomerIdHydrated && isCartTokenHydrated;
  // `useEffect` could run too late, and overwrite a newer token.
  useLayoutEffect(() => {
    if (isReady) {
      holder.setFacts({ token: cartToken, customerId: customerId ?? 0, country, languageCode });
    }
  }, [holder, isReady, cartToken, customerId, country, languageCode]);

  useNativeEvent(ENativeEvent.REFRESH_CART, holder.reset);
  useNativeEvent(ENativeEvent.SESSION_RENEW, () => void holder.refetch());
  // The checkout sends the customer back to the bag if the shop's bag may have changed.
  useNativeEvent(ENativeEvent.GO_TO_CART, () => void holder.refetch());
  useAutoRetry({ error, refetch: holder.refetch });

  useSanitizedCartFetch({
    sanitizedItems,
    onNotificationDismissed: holder.resetSanitizedItems,
    loading: loadingCart,
    country,
  });

  return {
    /** The bag from the shop's last response. An order or a logout clears `cart` until the next response. */
    cart,
    /**
     * The customer for whom the bag was last fetched; 0 for a guest. Right after a login, this is still 0.
     */
    cartCustomerId,
    cartCount: cart?.items.length ?? 0,
    addToCart: holder.addToCart,
    refetch: holder.refetch,
    loadingCart,
    loadingDeleteItemsFromCart,
    /** Why the last request for the bag failed. */
    error,
    reset: holder.reset,
    sanitizedItems,
    setSanitizedItems: holder.setSanitizedItems,
    resetSanitizedItems: holder.resetSanitizedItems,
    deleteItemsFromCart: holder.deleteItemsFromCart,
    undoDeleteItemsFromCart: holder.undoDeleteItemsFromCart,
    moveItems: holder.moveItems,
  };
};

const { Provider, useContext } = createContext<CartState>();

export const useCart = useContext;

export const CartProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useCartState()}>{children}</Provider>
);
