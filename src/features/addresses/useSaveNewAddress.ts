import { Keyboard } from 'react-native';

import { useCountry } from '../../state/country';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { useCloseForNextCustomer } from '../account/useCloseForNextCustomer';
import { useCreateAddress } from './addressChanges';
import type { Address } from './savedAddresses';
import { type AddressFormValues, useAddressSelection } from './useAddressSelection';
import { useGetCountries } from './useGetCountries';

/**
 * The country in which the customer shops, because most parcels go there. Undefined until its name is known.
 */
const useDefaultCountryOption = (): { defaultCountryOption?: SelectOption } => {
  const { country } = useCountry();
  const name = useGetCountries().getCountryNameByCode(country);
  return { defaultCountryOption: name ? { id: country, title: name } : undefined };
};

/** Shared by the screens for a new shipping address and a new billing address. */
export const useSaveNewAddress = (onSaved: (address: Address) => void) => {
  useCloseForNextCustomer();
  const { defaultCountryOption } = useDefaultCountryOption();
  const { country, state, handleSelectionCallback, ...check } = useAddressSelection();
  const { addAddress, isLoading } = useCreateAddress({ onSuccess: onSaved });
  return {
    save(values: AddressFormValues) {
      Keyboard.dismiss();
      const address = { ...values, countryCode: country?.id ?? '', stateCode: state?.id };
      void addAddress(address);
    },
    isLoading,
    ...check,
    /** The country of the address, for analytics. */
    countryCode: country?.id ?? defaultCountryOption?.id,
    placeProps: { defaultCountryOption, countryStateSelectionCallback: handleSelectionCallback },
  };
};
