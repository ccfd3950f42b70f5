/*
 * Derives one country code from the checkout's shipping address and the country state, and shares
 * it through a context, so that its readers agree while either source changes.
 */
import { useMemo, type PropsWithChildren } from 'react';

import { createContext } from '../../base/createContext';
import { useCountry } from '../../state/country';
import { useCheckout } from '../checkout/draftOrder';

const { Provider, useContext } = createContext<{ countryCode: string }>();

/** The country that cart and wishlist requests are sent for. */
export const useShippingCountry = () => useContext().countryCode;

const useShippingCountryState = (): string => {
  const { country } = useCountry();
  const { shippingAddress } = useCheckout();
  // Without an address, or with one that has no country code, the country state decides.
  return shippingAddress?.countryCode ?? country;
};

export const ShippingCountryProvider = ({ children }: PropsWithChildren) => {
  const countryCode = useShippingCountryState();
  const value = useMemo(() => ({ countryCode }), [countryCode]);
  return <Provider value={value}>{children}</Provider>;
};
