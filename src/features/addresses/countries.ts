import type { GetAllCountriesQuery } from '../../data/catalogue/generated';
import type { Language } from '../../i18n/languages';
import type { SelectOption } from '../../ui/forms/optionSearch';
import { createLookup } from './createLookup';

type Country = {
  code: string;
  /** Undefined if the shop has no name in the app's language. */
  name?: string;
};

export const readCountries = (
  answer: GetAllCountriesQuery['getAllCountries'] | undefined,
  language: Language,
) => {
  const countries = (answer ?? []).map(({ code, nameByLanguage }): Country => ({
    code,
    name: nameByLanguage?.[language] ?? undefined,
  }));
  const lookup = createLookup(countries);
  return {
    countries,
    getCountryNameByCode: lookup.nameOf,
    getCountryCodeByName: lookup.codeOf,
  };
};

const compareTitles = (left: SelectOption, right: SelectOption) =>
  left.title < right.title ? -1 : Number(left.title > right.title);

/** The countries to choose from, sorted by name. Countries without a name are left out. */
export const formattedCountryOptions = (countries: readonly Country[]): SelectOption[] =>
  countries
    .flatMap(({ code, name }) => (code && name ? [{ id: code, title: name }] : []))
    .sort(compareTitles);
