/*
 * Checks how `toLayoutFields` chooses between a shop's layout and the fixed one, and when
 * `findLookupPage` yields a URL. The helpers turn bare lists of field types into layouts and
 * reduce the result to its types again, so that whole layouts compare as plain lists.
 */
import { AddressFieldType } from '../../../data/commerce/generated';
import { findLookupPage, toLayoutFields } from './addressLayout';

const JAPANESE: AddressFieldType[] = [
  ...(['lastName', 'firstName', 'countryCode', 'postalCode', 'postalCodeLookupLink'] as const),
  ...(['stateCode', 'city', 'address1', 'company', 'phone'] as const),
];
const layoutOf = (types: readonly AddressFieldType[]) => ({
  addressForm: types.map((type) => ({ type, label: `[${type}]`, value: null })),
});
/**
 * The identity function stands in for `t`, so a label taken from `FIXED_LAYOUT` would be its
 * message key.
 */
const typesOf = (layout: Parameters<typeof toLayoutFields>[0]) =>
  toLayoutFields(layout, (key) => key).map(({ type }) => type);

test("a country's own layout is used only if it has all necessary fields", () => {
  expect(toLayoutFields(layoutOf(JAPANESE), (key) => key)[0]).toEqual({
    type: 'lastName',
    label: '[lastName]',
  });
  expect(typesOf(layoutOf(JAPANESE))).toEqual(JAPANESE);

  const usual = typesOf(undefined);
  const known = Object.values(AddressFieldType).filter((type) => type !== 'postalCodeLookupLink');
  expect([...usual].sort()).toEqual(known.sort());
  expect(usual[0]).toBe('firstName');
  // Phone is indispensable, so a layout with the other nine entries is rejected as a whole, not
  // completed.
  const withoutPhone = layoutOf(JAPANESE.filter((type) => type !== 'phone'));
  expect([{ addressForm: null }, { addressForm: [] }, withoutPhone].map(typesOf)).toEqual([
    usual,
    usual,
    usual,
  ]);
});

test('a postal code can be looked up if the shop has a page for it', () => {
  const link = (value: string | null) => ({
    addressForm: [{ type: 'postalCodeLookupLink' as const, label: null, value }],
  });
  expect(findLookupPage(link('https://www.korvel.example/codes'))).toMatch('codes');
  expect([link(''), link(null), layoutOf([]), undefined].map(findLookupPage)).toEqual(
    Array(4).fill(undefined),
  );
});
