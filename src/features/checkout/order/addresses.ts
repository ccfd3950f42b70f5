import type { Address } from '../../addresses/savedAddresses';
import { parseAddress } from '../addressFormats';
import type { CheckoutAddress } from '../orderFormValues';
import { findStartedDraft } from './draftRequests';
import { withOrderValues, type Facts, type Order } from './order';

export const shipTo = (order: Order, shippingAddress: CheckoutAddress | undefined): Order =>
  withOrderValues(order, { shippingAddress, shippingMethodKeyName: undefined });

/** A text for comparing two addresses. It leaves out whether they are default addresses. */
const toPlace = (address: CheckoutAddress) =>
  JSON.stringify({ ...address, defaultBilling: undefined, defaultShipping: undefined });

/**
 * Corrects or removes the order's addresses after changes in the address book. A new address stays, even if
 * the address book doesn't have it yet.
 */
export function followAddressBook(order: Order, { addresses }: Facts): Order {
  if (!addresses) return order;
  const { addressBook, values } = order;
  const find = (list: typeof addresses, wanted: number) => list.find(({ id }) => id === wanted);
  const removedAddressIds =
    addresses === addressBook
      ? order.removedAddressIds
      : [...new Set([...order.removedAddressIds, ...addressBook.map(({ id }) => id)])].filter(
          (id) => !find(addresses, id),
        );

  const follow = (address: CheckoutAddress | undefined) => {
    if (!address || removedAddressIds.includes(address.id)) return undefined;
    const saved = find(addresses, address.id);
    // Keep the order's address if the address book has nothing newer.
    if (!saved || saved === find(addressBook, address.id)) return address;
    if (!saved.isValidAddress) return undefined;
    const corrected = parseAddress(saved);
    return toPlace(corrected) === toPlace(address) ? address : corrected;
  };
  const shippingAddress = follow(values.shippingAddress);
  const billingAddress = follow(values.billingAddress);
  const isAsBefore =
    addresses === addressBook &&
    shippingAddress === values.shippingAddress &&
    billingAddress === values.billingAddress;
  if (isAsBefore) return order;

  const isSameCountry = shippingAddress?.countryCode === values.shippingAddress?.countryCode;
  const shipped = isSameCountry
    ? withOrderValues(order, { shippingAddress })
    : shipTo(order, shippingAddress);
  return {
    ...withOrderValues(shipped, { billingAddress }),
    addressBook: addresses,
    removedAddressIds,
  };
}

/** Chooses a missing address: from an earlier payment for the same items, or else the default address. */
export function chooseAddress(order: Order, facts: Facts): Order {
  if (order.values.shippingAddress) return order;
  const canBeChosen = (address: Address | undefined): address is Address =>
    address?.isValidAddress === true && !order.removedAddressIds.includes(address.id);
  const { input } = findStartedDraft(order.values.skus ?? [], facts) ?? {};
  const started = facts.addresses?.find(({ id }) => id === input?.shippingAddress?.id);
  if (canBeChosen(started))
    return withOrderValues(order, { shippingAddress: parseAddress(started) });
  const { defaultAddress } = facts;
  return canBeChosen(defaultAddress) ? shipTo(order, parseAddress(defaultAddress)) : order;
}

/** Whether the order still has an address that was deleted or corrected meanwhile. */
export function isAddressOutdated(order: Order, facts: Facts): boolean {
  const { shippingAddress, billingAddress } = followAddressBook(order, facts).values;
  return (
    shippingAddress !== order.values.shippingAddress ||
    billingAddress !== order.values.billingAddress ||
    order.postponed.some((event) => event.type === 'addressChosen' && !event.address)
  );
}
