import { useState } from 'react';
import type { InferType } from 'yup';

import { getLoadFailureKey } from '../../data/errors/lostConnection';
import { useTranslation } from '../../i18n/useTranslation';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { getAddressSchema } from '../../ui/forms/validationSchemas';
import { useGetCountryStates } from './useGetCountryStates';

type Selection = { country?: SelectOption; state?: SelectOption; isStateRequired?: boolean };

/** What an address screen knows of its form beside the typed values, and how it checks them. */
export const useAddressSelection = (first: Selection = {}) => {
  const { t } = useTranslation();
  const [{ country, state, isStateRequired }, setSelection] = useState(first);
  const { failure } = useGetCountryStates();
  // Of a predicted state only the name is known, until the list with the codes has come.
  const isWithoutCode = state?.id === '';
  const gap = failure ? getLoadFailureKey(failure.error) : 'activityIndicator.loading';
  return {
    country,
    state,
    validationSchema: getAddressSchema(t, isStateRequired, isWithoutCode ? t(gap) : undefined),
    handleSelectionCallback: (
      newCountry: SelectOption,
      newState: SelectOption | undefined,
      isRequired: boolean | undefined,
    ) => setSelection({ country: newCountry, state: newState, isStateRequired: isRequired }),
  };
};

export type AddressFormValues = InferType<ReturnType<typeof getAddressSchema>>;
