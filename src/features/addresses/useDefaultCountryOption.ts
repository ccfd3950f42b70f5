import { useCountry } from '../../state/country';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { useGetCountries } from './useGetCountries';

/** The country that the customer shops in, once its name is known: most parcels go there. */
export const useDefaultCountryOption = (): { defaultCountryOption?: SelectOption } => {
  const { country } = useCountry();
  const name = useGetCountries().getCountryNameByCode(country);
  return { defaultCountryOption: name ? { id: country, title: name } : undefined };
};
