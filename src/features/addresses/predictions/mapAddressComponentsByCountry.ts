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

/** British postal addresses use the town, and `LOCALITY` may be only a part of it. */
const britishTypes = { city: POSTAL_TOWN, state: ADMINISTRATIVE_AREA_LEVEL_2 };
const usualTypes = { city: LOCALITY, state: ADMINISTRATIVE_AREA_LEVEL_1 };

/** "3B" becomes "#3B". "Suite B" stays as it is. */
const toUnit = (unit: string) => (Number.isNaN(Number.parseInt(unit, 10)) ? unit : `#${unit}`);

/** Returns the parts of a place that the address form needs. */
export const mapAddressComponentsByCountry = (
  components: readonly AddressComponent[] | null | undefined,
  countryCode: string,
): { address?: string; city?: string; stateName?: string; postalCode?: string } => {
  const { city, state } = countryCode.toLowerCase() === 'gb' ? britishTypes : usualTypes;
  // A component may have several types. The first one in this order counts.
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
