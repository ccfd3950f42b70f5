import type { AddressComponent } from '../../../platform/googlePlacesBridge/contract';

enum EAddressComponentType {
  STREET_NUMBER = 'street_number',
  ROUTE = 'route',
  ADMINISTRATIVE_AREA_LEVEL_1 = 'administrative_area_level_1',
  ADMINISTRATIVE_AREA_LEVEL_2 = 'administrative_area_level_2',
  COUNTRY = 'country',
  POSTAL_CODE = 'postal_code',
  LOCALITY = 'locality',
  POSTAL_TOWN = 'postal_town',
  SUBPREMISE = 'subpremise',
}

const {
  STREET_NUMBER,
  ROUTE,
  SUBPREMISE,
  POSTAL_CODE,
  LOCALITY,
  POSTAL_TOWN,
  ADMINISTRATIVE_AREA_LEVEL_1,
  ADMINISTRATIVE_AREA_LEVEL_2,
} = EAddressComponentType;

/** A British locality may be a part of the town that the post knows. */
const britishTypes = { city: POSTAL_TOWN, state: ADMINISTRATIVE_AREA_LEVEL_2 };
const usualTypes = { city: LOCALITY, state: ADMINISTRATIVE_AREA_LEVEL_1 };

/** "3B" is read as the number of a unit, "Suite B" says what it is. */
const toUnit = (unit: string) => (Number.isNaN(Number.parseInt(unit, 10)) ? unit : `#${unit}`);

/** What the address form can take from a place. */
export const mapAddressComponentsByCountry = (
  components: readonly AddressComponent[] | null | undefined,
  countryCode: string,
): { address?: string; city?: string; stateName?: string; postalCode?: string } => {
  const { city, state } = countryCode.toLowerCase() === 'gb' ? britishTypes : usualTypes;
  // A component of several types counts as the first of these alone.
  const order = [STREET_NUMBER, ROUTE, SUBPREMISE, state, POSTAL_CODE, city];
  const found = new Map<EAddressComponentType | undefined, string>();
  for (const { longName, types } of components ?? []) {
    found.set(
      order.find((type) => types.includes(type)),
      longName,
    );
  }
  const unit = found.get(SUBPREMISE);
  const street = [found.get(STREET_NUMBER), found.get(ROUTE), unit && toUnit(unit)];
  return {
    address: street.filter(Boolean).join(' ').trim() || undefined,
    city: found.get(city),
    stateName: found.get(state),
    postalCode: found.get(POSTAL_CODE),
  };
};
