import { ownCart } from './carts';
import type { CommerceState, Order } from './commerceState';
import { totalsOfOrder } from './orderAnswer';

export function findCustomer(state: CommerceState, email: string) {
  const customer = state.customers.find((one) => one.email === email.toLowerCase());
  if (!customer) throw new Error(`Nobody has the e-mail "${email}"`);
  return customer;
}

/** What the shop has stored about a customer, to compare with what the app shows. */
export function getCustomerSnapshot(state: CommerceState, email: string) {
  const customer = findCustomer(state, email);
  const summarize = ({ lines, delivery, ...order }: Order) => ({
    id: order.id,
    uuid: order.uuid,
    status: order.status,
    skus: lines.map(({ sku }) => sku),
    shippingAddress: order.shippingAddress,
    billingAddress: order.billingAddress,
    delivery: delivery.name.split('|')[0],
    payment: order.payment,
    coupon: order.coupon,
    total: totalsOfOrder(state.shop, { lines, delivery, ...order }).total,
  });
  return {
    /** Orders since the shop was opened or reset, the newest first. */
    orders: customer.orders.filter(({ isSample }) => !isSample).map(summarize),
    /** Orders whose payment was started, but neither confirmed nor refused. */
    openPayments: [...state.pending.values()]
      .filter((pending) => pending.customer === customer)
      .map(({ order }) => order.uuid),
    /** One sku for each piece. */
    bag: ownCart(state, customer)?.skus ?? [],
    addresses: customer.addresses,
    cards: customer.cards,
    wishlist: customer.wishlist,
  };
}

export type CustomerSnapshot = ReturnType<typeof getCustomerSnapshot>;
