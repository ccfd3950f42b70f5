import { parseAddress } from '../addressFormats';
import type { CheckoutAddress } from '../orderFormValues';
import { fill, type Facts, type Order } from './order';

export const shipTo = (order: Order, shippingAddress: CheckoutAddress | undefined): Order =>
  fill(order, { shippingAddress, shippingMethodKeyName: undefined });

/** Being a default one says nothing about the place. */
const toPlace = (address: CheckoutAddress) =>
  JSON.stringify({ ...address, defaultBilling: undefined, defaultShipping: undefined });

/**
 * An address that has left the book, or that nothing can be sent to any more, leaves the order; a
 * corrected one is corrected. A book that is not known says nothing, nor does one that has not heard of
 * a new address yet.
 */
export function followBook(order: Order, { addresses }: Facts): Order {
  if (!addresses) return order;
  const { book, values } = order;
  const find = (list: typeof addresses, wanted: number) => list.find(({ id }) => id === wanted);
  const leftBook =
    addresses === book
      ? order.leftBook
      : [...new Set([...order.leftBook, ...book.map(({ id }) => id)])].filter(
          (id) => !find(addresses, id),
        );

  const follow = (address: CheckoutAddress | undefined) => {
    if (!address || leftBook.includes(address.id)) return undefined;
    const saved = find(addresses, address.id);
    // A screen may know of a correction before the book does.
    if (!saved || saved === find(book, address.id)) return address;
    if (!saved.isValidAddress) return undefined;
    const corrected = parseAddress(saved);
    return toPlace(corrected) === toPlace(address) ? address : corrected;
  };
  const shippingAddress = follow(values.shippingAddress);
  const billingAddress = follow(values.billingAddress);
  const isAsBefore =
    addresses === book &&
    shippingAddress === values.shippingAddress &&
    billingAddress === values.billingAddress;
  if (isAsBefore) return order;

  const isSameCountry = shippingAddress?.countryCode === values.shippingAddress?.countryCode;
  const shipped = isSameCountry ? fill(order, { shippingAddress }) : shipTo(order, shippingAddress);
  return { ...fill(shipped, { billingAddress }), book: addresses, leftBook };
}

/** The default address, where the order has none. */
export const chooseAddress = (order: Order, { defaultAddress }: Facts): Order =>
  order.values.shippingAddress ||
  !defaultAddress?.isValidAddress ||
  order.leftBook.includes(defaultAddress.id)
    ? order
    : shipTo(order, parseAddress(defaultAddress));

/** Whether an address of the order was deleted or corrected since the order last followed the book. */
export function isAddressOutdated(order: Order, facts: Facts): boolean {
  const { shippingAddress, billingAddress } = followBook(order, facts).values;
  return (
    shippingAddress !== order.values.shippingAddress ||
    billingAddress !== order.values.billingAddress ||
    order.postponed.some((event) => event.type === 'addressChosen' && !event.address)
  );
}
