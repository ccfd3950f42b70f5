/*
 * Prepares a saved address for lists: empty optional fields become undefined, and the state code
 * is put in capitals. If the country's name is unknown, its code stands in, so `ca` is shown as
 * `CA`.
 */
import type { Address } from './savedAddresses';

type Optional = 'address2' | 'address3' | 'stateCode' | 'phone';

/** A saved address as lists show it. */
export type AddressDisplay = Omit<Address, Optional> & {
  [Field in Optional]?: string;
} & { countryName: string };

export const toAddressDisplay = (
  address: Address,
  getCountryNameByCode: (code: string) => string | undefined,
): AddressDisplay => ({
  ...address,
  address2: address.address2 || undefined,
  address3: address.address3 || undefined,
  stateCode: address.stateCode?.toUpperCase() || undefined,
  phone: address.phone || undefined,
  countryName: getCountryNameByCode(address.countryCode) ?? address.countryCode.toUpperCase(),
});
