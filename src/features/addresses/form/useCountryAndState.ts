import { useEffect, useEffectEvent, useState } from 'react';

import { EAddressField } from '../../../ui/forms/fieldNames';
import type { SelectOption } from '../../../ui/forms/optionSearch';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { filterStateOptionsByCountry } from '../countryStates';
import { useGetCountries } from '../useGetCountries';
import { useGetCountryStates } from '../useGetCountryStates';

/** A state that is only known by its name has an empty `id` until the list of states is loaded. */
type Place = { country?: SelectOption; state?: SelectOption };

export type CountryAndStateOptions = {
  defaultCountryOption?: SelectOption;
  defaultStateOption?: SelectOption;
  /**
   * Called with the codes and names of the country and state, at first and after each change. The form has
   * only the names.
   */
  countryStateSelectionCallback: (country: SelectOption, state: SelectOption | undefined) => void;
};

/** The country and state of an address. Writes their names into the form, in the customer's language. */
export const useCountryAndState = ({
  defaultCountryOption,
  defaultStateOption,
  countryStateSelectionCallback,
}: CountryAndStateOptions) => {
  const { clearErrors, setValue } = useEnclosingForm();
  const { countries, getCountryNameByCode, failure: countriesFailure } = useGetCountries();
  const {
    states,
    failure: statesFailure,
    getStateNameByCode,
    getStateCodeByName,
  } = useGetCountryStates();

  // Undefined while the defaults apply, which may arrive after the first render.
  const [picked, setPicked] = useState<Place>();
  const place = picked ?? { country: defaultCountryOption, state: defaultStateOption };
  const countryCode = place.country?.id;
  const countryName = countryCode && (getCountryNameByCode(countryCode) ?? place.country?.title);
  const { state } = place;
  const stateName = state && (getStateNameByCode(state.id, countryCode) ?? state.title);
  if (states && state && !state.id) {
    const id = getStateCodeByName(state.title, countryCode);
    setPicked({ ...place, state: id ? { id, title: state.title } : undefined });
  }
  const { isStateRequired, filteredStates } = filterStateOptionsByCountry(countryName, states);

  const report = useEffectEvent(() => {
    // After a change of the language, the form keeps the old names until the new ones are loaded.
    if (!countryCode || !countryName) return;
    setValue(EAddressField.COUNTRY_CODE, countryName);
    setValue(EAddressField.STATE_CODE, stateName ?? '');
    countryStateSelectionCallback(
      { id: countryCode, title: countryName },
      state && stateName ? { id: state.id, title: stateName } : undefined,
    );
  });
  useEffect(() => report(), [countryCode, countryName, state?.id, stateName]);

  const areStatesKnown = states !== undefined;
  useEffect(() => {
    if (areStatesKnown) clearErrors(EAddressField.STATE_CODE);
  }, [areStatesKnown, clearErrors]);

  const pick = (next: Place) => {
    setPicked(next);
    clearErrors([EAddressField.COUNTRY_CODE, EAddressField.STATE_CODE]);
  };

  return {
    countries,
    countriesFailure,
    countryCode,
    isStateRequired: isStateRequired ?? false,
    hasState: state !== undefined,
    areStatesKnown,
    statesFailure,
    stateOptions: filteredStates ?? [],
    pickCountry(country: SelectOption) {
      const isSame = country.id.toLowerCase() === countryCode?.toLowerCase();
      pick(isSame ? place : { country });
    },
    pickState: (state: SelectOption) => pick({ ...place, state }),
    /** If the shop doesn't know the name, no state is chosen. */
    pickStateByName: (name: string | undefined) =>
      pick({ ...place, state: name ? { id: '', title: name } : undefined }),
  };
};
