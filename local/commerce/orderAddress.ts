import type { AddressFragment, DraftOrderAddress } from '../../src/data/commerce/generated';

/** Converts an address from the address book to the form that orders use. */
export const toOrderAddress = (address: AddressFragment): DraftOrderAddress => ({
  id: address.id,
  firstName: address.firstName,
  lastName: address.lastName,
  company: address.address2,
  address: address.address1,
  city: address.city,
  postalCode: address.postCode,
  stateCode: address.stateCode,
  countryCode: address.countryCode,
  phoneNumber: address.phone,
});
