import { useState } from 'react';
import type { InferType } from 'yup';

import { getFailureMessageKey } from '../../data/errors/networkError';
import { useTranslation } from '../../i18n/useTranslation';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { getAddressSchema } from '../../ui/forms/validationSchemas';
import { filterStateOptionsByCountry } from './countryStates';
import { useGetCountryStates } from './useGetCountryStates';

type Selection = { country?: SelectOption; state?: SelectOption };

/** The country and state chosen in an address form, and the schema that validates the form. */
export const useAddressSelection = (first: Selection = {}) => {
  const { t } = useTranslation();
  const [{ country, state }, setSelection] = useState(first);
  const { states, failure } = useGetCountryStates();
  const { isStateRequired } = filterStateOptionsByCountry(country?.title, states);
  // If the state comes from a suggestion, only its name is known until the list of states is loaded.
  const isWithoutCode = state?.id === '';
  const gap = failure ? t(getFailureMessageKey(failure.error)) : undefined;
  return {
    country,
    state,
    validationSchema: getAddressSchema(t, isStateRequired, isWithoutCode ? gap : undefined),
    /** True while the app waits for the list of states, which it needs to validate the address. */
    isUnchecked: !failure && (!states || isWithoutCode),
    handleSelectionCallback: (newCountry: SelectOption, newState: SelectOption | undefined) =>
      setSelection({ country: newCountry, state: newState }),
  };
};

export type AddressFormValues = InferType<ReturnType<typeof getAddressSchema>>;
