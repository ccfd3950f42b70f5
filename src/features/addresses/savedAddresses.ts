import { useMemo, useState } from 'react';

import type { AddressFragment } from '../../data/commerce/generated';
import { useCustomer } from '../../state/customer';

/** An entry of the customer's address book. */
export type Address = AddressFragment;

export const isAddress = (address: Address | null): address is Address => address !== null;

/**
 * The customer's address book. `setDefaultAddress` changes the default only in the calling component, and
 * only until the address book changes.
 */
export const useGetAddresses = () => {
  const { customerId, listAddress, loading } = useCustomer();
  const collection = customerId ? listAddress?.collection : undefined;
  // Memoised by hand, because the React Compiler doesn't memoise a value that is still used after the next
  // hook.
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
