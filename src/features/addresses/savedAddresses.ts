import { useMemo, useState } from 'react';

import type { AddressFragment } from '../../data/commerce/generated';
import { useCustomer } from '../../state/customer';

/** An entry of the customer's address book. */
export type Address = AddressFragment;

export const isAddress = (address: Address | null): address is Address => address !== null;

/**
 * The customer's address book. `setDefaultAddress` sets a temporary default for the calling component, until
 * the address book changes.
 */
export const useGetAddresses = () => {
  const { customerId, listAddress, loading } = useCustomer();
  const collection = customerId ? listAddress?.collection : undefined;
  // Memoised by hand, because the React Compiler doesn't memoise this value across the hook below.
  const addresses = useMemo(() => collection?.filter(isAddress), [collection]);
  const [chosen, setChosen] = useState<{ from: typeof addresses; address?: Address }>();
  return {
    addresses,
    defaultAddress:
      chosen && chosen.from === addresses
        ? chosen.address
        : addresses?.find(({ defaultShipping }) => defaultShipping),
    setDefaultAddress: (address?: Address) => setChosen({ from: addresses, address }),
    loading,
  };
};
