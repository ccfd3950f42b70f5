/*
 * Checks how countries and states are looked up and offered for choice. Lookups by code or name
 * ignore case, while the states to choose from are found by the exact country name.
 */
import { Language } from '../../i18n/languages';
import { formattedCountryOptions, readCountries } from './countries';
import { filterStateOptionsByCountry, readStates } from './countryStates';

/**
 * Without a name, the whole `nameByLanguage` is null, not just the English entry.
 */
const country = (code: string, en?: string) => ({ code, nameByLanguage: en ? { en } : null });

test('countries are found by code and name in any case, and the last of two equal ones counts', () => {
  const { countries, ...find } = readCountries(
    [country('CA', 'Canada'), country('ZZ'), country('g1', 'Guinea'), country('G2', 'GUINEA')],
    Language.en,
  );
  expect(countries).toHaveLength(4);
  expect(['CA', 'ca', 'Ca'].map(find.getCountryNameByCode)).toEqual(['Canada', 'Canada', 'Canada']);
  expect(find.getCountryCodeByName('canada')).toBe('CA');
  // Both names become the key `guinea`, so the later `G2` replaces `g1`. The list of countries
  // still keeps both.
  expect(find.getCountryCodeByName('guinea')).toBe('G2');
  expect(find.getCountryNameByCode('ZZ')).toBeUndefined();
  expect(readCountries(undefined, Language.en).countries).toEqual([]);
});

test('country options are sorted by name, and countries without a name are left out', () => {
  const names = ['Åland', 'Zambia', 'eSwatini', 'Albania'];
  const options = formattedCountryOptions([
    ...names.map((name) => ({ code: name.slice(0, 2), name })),
    { code: 'ZZ' },
  ]);
  // Titles are compared by character codes, not by the rules of a language: capitals come before
  // small letters, and `Å` comes after both.
  expect(options.map(({ title }) => title)).toEqual(['Albania', 'Zambia', 'eSwatini', 'Åland']);
});

const states = [
  { code: 'CA', name: 'Canada', isStateRequired: true, state: [{ code: 'QC', name: 'Quebec' }] },
  { code: 'AU', name: 'Australia', isStateRequired: false, state: [] },
  { code: 'FR', name: 'France', isStateRequired: null, state: null },
];

test('a state is found only in its own country', () => {
  const { getStateCodeByName, getStateNameByCode } = readStates(states);
  expect(getStateNameByCode('qc', 'ca')).toBe('Quebec');
  expect(getStateCodeByName('QUEBEC', 'Ca')).toBe('QC');
  // `QC` exists, but only under Canada, and Australia has an empty list.
  expect(getStateNameByCode('QC', 'AU')).toBeUndefined();
  expect(readStates(undefined).getStateNameByCode('QC', 'CA')).toBeUndefined();
});

test.each([
  ['Canada', { isStateRequired: true, filteredStates: [{ id: 'QC', title: 'Quebec' }] }],
  ['canada', {}],
  ['Australia', { isStateRequired: false, filteredStates: [] }],
  ['France', {}],
])('the states to choose from in %s', (name, expected) => {
  // `canada` finds nothing because of its small letter. For France, null becomes undefined, which
  // `toEqual` treats like a missing member. Australia keeps its false and its empty list.
  expect(filterStateOptionsByCountry(name, states)).toEqual(expected);
  expect(filterStateOptionsByCountry(name, undefined)).toEqual({});
});
