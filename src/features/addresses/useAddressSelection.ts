import { useState } from 'react';
import type { InferType } from 'yup';

import { getLoadFailureKey } from '../../data/errors/networkError';
import { useTranslation } from '../../i18n/useTranslation';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { getAddressSchema } from '../../ui/forms/validationSchemas';
import { filterStateOptionsByCountry } from './countryStates';
import { useGetCountryStates } from './useGetCountryStates';

type Selection = { country?: SelectOption; state?: SelectOption };

/** What an address screen knows of its form beside the typed values, and how it checks them. */
export const useAddressSelection = (first: Selection = {}) => {
  const { t } = useTranslation();
  const [{ country, state }, setSelection] = useState(first);
  const { states, failure } = useGetCountryStates();
  const { isStateRequired } = filterStateOptionsByCountry(country?.title, states);
  // Of a predicted state only the name is known, until the list with the codes has come.
  const isWithoutCode = state?.id === '';
  const gap = failure ? t(getLoadFailureKey(failure.error)) : undefined;
  return {
    country,
    state,
    validationSchema: getAddressSchema(t, isStateRequired, isWithoutCode ? gap : undefined),
    /** Nobody knows yet whether the address lacks a state, or which one it has. */
    isUnchecked: !failure && (!states || isWithoutCode),
    handleSelectionCallback: (newCountry: SelectOption, newState: SelectOption | undefined) =>
      setSelection({ country: newCountry, state: newState }),
  };
};

export type AddressFormValues = InferType<ReturnType<typeof getAddressSchema>>;
