/*
 * Answers the queries about a customer's orders, and cancels orders or puts them on hold. Each
 * resolver gets the customer from session.require first and searches only that customer's orders,
 * so the id of somebody else's order ends in NotFound. The queries share toOrderAnswer and differ
 * in the fields they replace. The mutations write to the stored order itself, so the next query
 * shows the change.
 */
import type { CommerceState, Customer, Order } from './commerceState';
import { canChange, legacyStatus, toOrderAnswer } from './orderAnswer';
import { pageOf } from './pageOf';
import type { Paged } from './pageOf';
import { refusal } from './refusal';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';
import { findVariant } from './shopper';

type OfOrder = { customerId: number; languageCode: string; orderId: string | number };

/**
 * Ids arrive as numbers or as text, so both sides are compared as text: 1001 and "1001" find the
 * same order.
 */
export function findOrder({ orders }: Customer, id: string | number): Order {
  const order = orders.find((one) => String(one.id) === String(id));
  if (!order) throw refusal('NotFound', 'Order not found');
  return order;
}

export function createOrderResolvers({ shop }: CommerceState): CommerceResolvers {
  // Throws before anything is written, so a refused mutation leaves the order and the stock as
  // they were.
  const changeable = (args: OfOrder, session: Session) => {
    const order = findOrder(session.require(args.customerId), args.orderId);
    if (!canChange(order)) throw refusal('BadRequest', 'The order is on its way already');
    return order;
  };

  return {
    Query: {
      getOrderHistory: ({ customerId, languageCode, page }: Paged, session: Session) => {
        const customer = session.require(customerId);
        // The status has to follow the spread, or the order's own status would win over the one
        // that knows about returns.
        return pageOf(customer.orders, page, (order) => ({
          ...toOrderAnswer(shop, order, customer, languageCode),
          status: legacyStatus(order, customer),
        }));
      },
      getOrders: ({ customerId, languageCode, page }: Paged, session: Session) => {
        const customer = session.require(customerId);
        // This query gives the id as text, and keeps the order's own status even after a return.
        return pageOf(customer.orders, page, (order) => ({
          ...toOrderAnswer(shop, order, customer, languageCode),
          id: String(order.id),
        }));
      },
      getOrderDetails: ({ customerId, languageCode, orderId }: OfOrder, session: Session) => {
        const customer = session.require(customerId);
        const order = findOrder(customer, orderId);
        return {
          ...toOrderAnswer(shop, order, customer, languageCode),
          status: legacyStatus(order, customer),
        };
      },
      getOrder: ({ customerId, languageCode, orderId }: OfOrder, session: Session) => {
        const customer = session.require(customerId);
        return toOrderAnswer(shop, findOrder(customer, orderId), customer, languageCode);
      },
    },
    Mutation: {
      cancelOrderById: (args: OfOrder, session: Session) => {
        const order = changeable(args, session);
        // Cancelled isn't a changeable status, so a second call is refused and the stock goes up
        // only once.
        order.status = 'cancelled';
        // A line stands for one piece, as in takeFromStock: two lines with the same SKU bring back
        // two. Lines whose SKU isn't found are skipped.
        for (const { sku } of order.lines) {
          const found = findVariant(shop, sku);
          if (found) found.variant.stock += 1;
        }
        return true;
      },
      putOrderOnHoldById: (args: OfOrder, session: Session) => {
        // Repeating this does no harm, because an order on hold still counts as changeable.
        changeable(args, session).status = 'hold';
        return true;
      },
    },
  };
}
