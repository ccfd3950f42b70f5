import { Keyboard } from 'react-native';

import { useCountry } from '../../state/country';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { useCreateAddress } from './addressChanges';
import type { Address } from './savedAddresses';
import { type AddressFormValues, useAddressSelection } from './useAddressSelection';
import { useGetCountries } from './useGetCountries';

/** The country that the customer shops in, once its name is known: most parcels go there. */
const useDefaultCountryOption = (): { defaultCountryOption?: SelectOption } => {
  const { country } = useCountry();
  const name = useGetCountries().getCountryNameByCode(country);
  return { defaultCountryOption: name ? { id: country, title: name } : undefined };
};

/** What the screens for a new address have in common. */
export const useSaveNewAddress = (onSaved: (address: Address) => void) => {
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
    /** Where the address is, as events report it. */
    countryCode: country?.id ?? defaultCountryOption?.id,
    placeProps: { defaultCountryOption, countryStateSelectionCallback: handleSelectionCallback },
  };
};
