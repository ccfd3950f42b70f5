/*
 * Finds states within their country, and lists the states to choose from. `readStates` builds one
 * lookup per country, so equal state codes in two countries don't collide.
 */
import type { GetCountryStatesQuery } from '../../data/commerce/generated';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { createLookup } from './createLookup';

type CountryStates = NonNullable<GetCountryStatesQuery['getCountryStates']>[number];

type Code = string | null | undefined;

export const readStates = (states: readonly CountryStates[] | undefined) => {
  // Countries without a code or a list of states are skipped. While `states` is undefined, the map
  // is empty and each search gives undefined.
  const lookups = new Map(
    states?.flatMap(({ code, state }) =>
      code && state ? [[code.toLowerCase(), createLookup(state)] as const] : [],
    ),
  );
  // A missing country code becomes an empty key, which is never stored.
  const of = (countryCode: Code) => lookups.get(countryCode?.toLowerCase() ?? '');
  return {
    getStateNameByCode: (code: Code, countryCode: Code) => of(countryCode)?.nameOf(code),
    getStateCodeByName: (name: Code, countryCode: Code) => of(countryCode)?.codeOf(name),
  };
};

/** Both results are undefined if the shop doesn't know the country. */
export const filterStateOptionsByCountry = (
  countryName: string | undefined,
  states: readonly CountryStates[] | undefined,
): { isStateRequired?: boolean; filteredStates?: SelectOption[] } => {
  // Compares the exact name, including case, unlike the lookups above.
  const country = states?.find(({ name }) => name === countryName);
  return {
    isStateRequired: country?.isStateRequired ?? undefined,
    filteredStates: country?.state?.map(({ code, name }) => ({
      id: code ?? '',
      title: name ?? '',
    })),
  };
};
