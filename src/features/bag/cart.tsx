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

/** Where the bag would be sent as things stand, in capitals. Prices and taxes in it follow from that. */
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
        // A stored token that can't be read yet names the customer's bag, not the one that stands in.
        replaces === undefined ? token : (stored) => ((stored ?? '') === replaces ? token : stored),
      ),
    ),
  );
  const record = useSyncExternalStore(holder.subscribe, holder.state, holder.state);
  const { cart, customerId: cartCustomerId, isAsking: loadingCart, error, sanitizedItems } = record;
  const loadingDeleteItemsFromCart = record.changesUnderWay > 0;

  const isReady = isCustomerIdHydrated && isCartTokenHydrated;
  // Before the next answer can arrive: it may bring another token.
  useLayoutEffect(() => {
    if (isReady) {
      holder.setFacts({ token: cartToken, customerId: customerId ?? 0, country, languageCode });
    }
  }, [holder, isReady, cartToken, customerId, country, languageCode]);

  useNativeEvent(ENativeEvent.REFRESH_CART, holder.reset);
  useNativeEvent(ENativeEvent.SESSION_RENEW, () => void holder.refetch());
  // The checkout gives way to the bag when the shop knows better what is left to order.
  useNativeEvent(ENativeEvent.GO_TO_CART, () => void holder.refetch());
  useAutoRetry({ error, refetch: holder.refetch });

  useSanitizedCartFetch({
    sanitizedItems,
    onNotificationDismissed: holder.resetSanitizedItems,
    loading: loadingCart,
    country,
  });

  return {
    /** The shop's last answer; missing until there is one. */
    cart,
    /** The customer for whom it was last read; 0 for a guest, also right after a login. */
    cartCustomerId,
    /** Pieces in the bag. */
    cartCount: cart?.items.length ?? 0,
    addToCart: holder.addToCart,
    refetch: holder.refetch,
    loadingCart,
    loadingDeleteItemsFromCart,
    /** What the last question for the bag failed with. */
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
