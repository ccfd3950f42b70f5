import { mapAddressComponentsByCountry } from './mapAddressComponentsByCountry';

type Pieces = { readonly [types: string]: string };
const place = (pieces: Pieces) =>
  Object.entries(pieces).map(([types, longName]) => ({ types: types.split(' '), longName }));

const main = { street_number: '12', route: 'Main St' };
const british = {
  ...{ locality: 'Didsbury', postal_town: 'Manchester' },
  ...{ administrative_area_level_1: 'England', administrative_area_level_2: 'Greater Manchester' },
};

test.each<[string, string, Pieces, object]>([
  ['a numbered unit', 'ca', { ...main, subpremise: '3' }, { address: '12 Main St #3' }],
  [
    'a numbered unit with a letter',
    'ca',
    { ...main, subpremise: '3B' },
    { address: '12 Main St #3B' },
  ],
  ['a named unit', 'ca', { ...main, subpremise: 'Suite B' }, { address: '12 Main St Suite B' }],
  ['no number', 'ca', { route: 'Main St' }, { address: 'Main St' }],
  ['no street', 'ca', { postal_code: 'H2Y' }, { postalCode: 'H2Y' }],
  ['a British town', 'GB', british, { city: 'Manchester', stateName: 'Greater Manchester' }],
  ['the same elsewhere', 'ca', british, { city: 'Didsbury', stateName: 'England' }],
  ['a street that is a town', 'ca', { 'locality route': 'The Mews' }, { address: 'The Mews' }],
  ['nothing', 'ca', {}, {}],
])('a place with %s', (_name, country, pieces, expected) => {
  expect(mapAddressComponentsByCountry(place(pieces), country)).toEqual(expected);
});
