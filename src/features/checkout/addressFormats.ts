import type { DraftOrderAddress, PlaceOrderBillingAddress } from '../../data/commerce/generated';
import type { Address } from '../addresses/savedAddresses';
import type { CheckoutAddress } from './orderFormValues';

// With `satisfies`, the compiler reports a missing field in these conversions, even if the field is optional.

/** Converts an address from the address book for the order form. */
export const parseAddress = (address: Address | CheckoutAddress): CheckoutAddress =>
  ({
    id: address.id,
    firstName: address.firstName,
    lastName: address.lastName,
    address1: address.address1,
    address2: address.address2 || '',
    address3: address.address3 || '',
    countryCode: address.countryCode,
    stateCode: address.stateCode || '',
    city: address.city,
    postCode: address.postCode,
    phone: address.phone || '',
    defaultBilling: Boolean(address.defaultBilling),
    defaultShipping: Boolean(address.defaultShipping),
  }) satisfies Record<keyof CheckoutAddress, unknown>;

/** Renames the fields for the order mutations. */
const toOrderNames = (address: CheckoutAddress) => ({
  countryCode: address.countryCode,
  stateCode: address.stateCode ?? undefined,
  id: address.id,
  firstName: address.firstName,
  lastName: address.lastName,
  company: address.address2,
  address: address.address1,
  city: address.city,
  postalCode: address.postCode,
});

export const parseAddressForDraftOrder = (address: CheckoutAddress): DraftOrderAddress =>
  ({
    ...toOrderNames(address),
    phoneNumber: address.phone,
  }) satisfies Record<keyof DraftOrderAddress, unknown>;

export const parseAddressForPlaceOrder = (address: CheckoutAddress): PlaceOrderBillingAddress =>
  ({
    ...toOrderNames(address),
    phone: address.phone,
  }) satisfies Record<keyof PlaceOrderBillingAddress, unknown>;
