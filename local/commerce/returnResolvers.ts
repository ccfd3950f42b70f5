/*
 * Lists a customer's returns, shows one in detail, offers what can still be returned and registers
 * new returns. A return holds no list of its pieces: `returnItemsByOrderId` writes the
 * authorization into the order lines, and `piecesOf` later collects the lines that carry it.
 * Amounts are therefore computed again from the order lines on each query. Resolvers that touch
 * customer data call `session.require` first, so guests are refused; only the return methods are
 * open to everyone.
 */
import type { ReturnItemInput } from '../../src/data/commerce/generated';
import { DAY } from '../data/clock';
import { findCountry } from '../data/prices';
import type { CommerceState, Customer, Order, OrderLine, OrderReturn } from './commerceState';
import { currencyCode, formatMoney, formatWithCode } from './money';
import { canReturn, toOrderAnswer, toOrderLine } from './orderAnswer';
import { findOrder } from './orderResolvers';
import { totalsOf } from './orderTotals';
import { pageOf } from './pageOf';
import type { Paged } from './pageOf';
import { refusal } from './refusal';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';
import { dateIn, textIn } from './texts';

/**
 * Keeps a line together with its own order, since the pieces of one return can come from different
 * orders and `toOrderLine` needs both.
 */
type Piece = { order: Order; line: OrderLine };

/** Kept low, so that the sample orders of one month fill several pages. */
const ORDERS_PER_PAGE = 2;

/**
 * Used for the deadline and inside its translated text, so the two can't drift apart.
 */
const DAYS_TO_SEND = 10;

/**
 * Lower-case codes. Compare only after `toLowerCase`, as both users of this list do.
 */
const FREE_RETURNS = ['ca', 'us'];

/**
 * Texts are written as "English|French|Japanese|Korean|Chinese". Couriers come only in countries with free
 * returns.
 */
const RETURN_METHODS: { title: string; description: string; countries?: readonly string[] }[] = [
  {
    title: 'By post|Par la poste|郵送|우편|邮寄',
    description:
      'Hand the parcel in at any post office.|Déposez le colis dans un bureau de poste.|お近くの郵便局でお出しください。|가까운 우체국에 맡겨주세요.|将包裹交到任意邮局。',
  },
  {
    title: 'Pick-up|Collecte à domicile|集荷|방문 수거|上门取件',
    description:
      'A courier comes to your door.|Un coursier passe chez vous.|ご自宅に集荷に伺います。|택배 기사가 방문합니다.|快递员上门取件。',
    countries: FREE_RETURNS,
  },
];

/** Damaged and wrong pieces are returned through customer care. */
const RESTRICTED_REASONS = [6, 7];

/**
 * The resolvers share `state`, so a return that the mutation adds is visible to the next query.
 */
export function createReturnResolvers(state: CommerceState): CommerceResolvers {
  const { shop } = state;
  /** A return may contain pieces of several orders. */
  const piecesOf = ({ orders }: Customer, { authorization }: OrderReturn): Piece[] =>
    orders.flatMap((order) =>
      order.lines
        .filter((line) => line.returnAuthorization === authorization)
        .map((line) => ({ order, line })),
    );
  // Computes totals as if the given pieces were a whole order, with the tax region and coupon of
  // `order`. Delivery is 0, so shipping costs are not part of the refund.
  const refundOf = (order: Order, pieces: readonly Piece[]) =>
    totalsOf({
      lines: pieces.map(({ line }) => line),
      country: findCountry(shop, order.country),
      stateCode: order.shippingAddress.stateCode,
      delivery: 0,
      coupon: order.coupon,
    });

  // The short form for the list of returns. Its total covers all pieces, whether or not they have
  // been processed.
  const toReturn = (customer: Customer, found: OrderReturn, languageCode: string) => {
    const order = findOrder(customer, found.orderId);
    const { currency } = findCountry(shop, order.country);
    const pieces = piecesOf(customer, found);
    // `supportText` appears only while the return is 'created' and the deadline lies ahead. The
    // comparison is strict: one millisecond before ten full days the text is still there, at
    // exactly ten days it is null.
    return {
      returnAuthorizationNumber: found.authorization,
      items: pieces.flatMap((piece) => toOrderLine(shop, piece.order, piece.line, languageCode)),
      totalFormatted: formatWithCode(refundOf(order, pieces).total, currency),
      status: found.status,
      dateRequestedFormatted: dateIn(languageCode, found.requestedAt),
      dateProcessedFormatted: found.processedAt ? dateIn(languageCode, found.processedAt) : null,
      supportText:
        found.status === 'created' && shop.clock.now() < found.requestedAt + DAYS_TO_SEND * DAY
          ? textIn(
              languageCode,
              `Send your parcel within ${DAYS_TO_SEND} days.|Envoyez votre colis sous ${DAYS_TO_SEND} jours.|${DAYS_TO_SEND}日以内にお送りください。|${DAYS_TO_SEND}일 이내에 보내주세요.|请在${DAYS_TO_SEND}天内寄出包裹。`,
            )
          : null,
    };
  };

  // The long form of one return. It can split the pieces into two parts with separate refunds,
  // because some may be settled while others have only arrived.
  const toReturnDetails = (customer: Customer, found: OrderReturn, languageCode: string) => {
    const order = findOrder(customer, found.orderId);
    const { currency } = findCountry(shop, order.country);
    /** The part of a return whose pieces have this status. */
    const toDetail = (status: string, pieces: readonly Piece[]) => {
      const { subTotal, taxes, total } = refundOf(order, pieces);
      // Pieces that have only been received get no processing date and no invoice, even if the
      // return as a whole has a `processedAt`. The fallback `?? 0` below is never used, because
      // this condition already demands a defined date.
      const isProcessed = found.processedAt !== undefined && status !== 'received';
      return {
        status,
        dateProcessed: isProcessed ? dateIn(languageCode, found.processedAt ?? 0) : null,
        refundInvoice: isProcessed ? `R${order.id}` : null,
        items: pieces.flatMap((piece) =>
          toOrderLine(shop, piece.order, piece.line, languageCode).map((item) => ({
            ...item,
            formattedFullPrice: formatWithCode(piece.line.regular, currency),
            formattedDiscountedPrice: item.formattedPrice,
          })),
        ),
        payment: {
          subtotalFormatted: formatMoney(subTotal, currency),
          returnFeeFormatted: formatMoney(0, currency),
          totalFormatted: formatWithCode(total, currency),
          methodName: order.payment.method,
          network: order.payment.network ?? null,
          lastFourDigits: order.payment.lastDigits ?? null,
          tax: taxes.map(({ name, rate, amount }) => ({
            label: name,
            rate,
            amountFormatted: formatMoney(amount, currency),
          })),
        },
      };
    };
    const pieces = piecesOf(customer, found);
    // `returnStatus` belongs to the single line, `status` to the whole return; only the line tells
    // which pieces still wait.
    const waiting = pieces.filter(({ line }) => line.returnStatus === 'received');
    // All other pieces, including those without a `returnStatus`. `includes` compares by identity,
    // which works because `filter` keeps the same objects.
    const judged = pieces.filter((piece) => !waiting.includes(piece));
    // With three pieces of which one is 'received', `details` has a 'refunded' part with two
    // pieces and a 'received' part with one. If no piece waits, there is a single part with all
    // pieces and the status of the return.
    return {
      authorizationNumber: found.authorization,
      customerId: customer.id,
      creationDate: dateIn(languageCode, found.requestedAt),
      status: found.status,
      currency: currencyCode(currency),
      details: [
        toDetail(waiting.length > 0 ? 'refunded' : found.status, judged),
        ...(waiting.length > 0 ? [toDetail('received', waiting)] : []),
      ],
    };
  };

  return {
    Query: {
      getReturns: ({ customerId, languageCode, page }: Paged, session: Session) => {
        // Refuses a guest and also a logged-in customer who asks for someone else's id.
        const customer = session.require(customerId);
        return pageOf(customer.returns, page, (one) => toReturn(customer, one, languageCode));
      },
      getReturn: (
        args: { customerId: number; languageCode: string; returnAuthorization: string },
        session: Session,
      ) => {
        const customer = session.require(args.customerId);
        // Searches only this customer's returns, so the number of another customer's return gets
        // the same 'NotFound' as an unknown one.
        const found = customer.returns.find(
          ({ authorization }) => authorization === args.returnAuthorization,
        );
        if (!found) throw refusal('NotFound', 'Return not found');
        return toReturnDetails(customer, found, args.languageCode);
      },
      getReturnableItems: (
        args: { languageCode: string; orderId: string; page?: number | null },
        session: Session,
      ) => {
        // The query brings no customer id, so whoever is logged in is meant.
        const customer = session.require();
        const asked = findOrder(customer, args.orderId);
        // The requested order stays in the list even if none of its lines can be returned. The
        // others need at least one returnable line.
        const orders = customer.orders.filter(
          (order) => order === asked || order.lines.some((line) => canReturn(shop, order, line)),
        );
        const toAnswer = (order: Order) => {
          const answer = toOrderAnswer(shop, order, customer, args.languageCode);
          // The spread comes first, so that the long date replaces the `formattedOrderDate` of the
          // answer.
          return { ...answer, formattedOrderDate: answer.longFormattedOrderDate };
        };
        return pageOf(orders, args.page, toAnswer, ORDERS_PER_PAGE);
      },
      // A method without `countries` is offered everywhere: 'US' gets post and pick-up, 'fr' only
      // post.
      getReturnMethods: (args: { languageCode: string; countryCode: string }) =>
        RETURN_METHODS.filter(({ countries }) =>
          countries ? countries.includes(args.countryCode.toLowerCase()) : true,
        ).map(({ title, description }) => ({
          title: textIn(args.languageCode, title),
          description: textIn(args.languageCode, description),
        })),
    },
    Mutation: {
      // Works in two phases: first every item is checked and matched with an order line, then the
      // changes are written. A refusal in the first phase thus leaves orders and returns
      // untouched.
      returnItemsByOrderId: (
        args: { customerId: number; addressId: number; items: ReturnItemInput[] },
        session: Session,
      ) => {
        const customer = session.require(args.customerId);
        // Only an address of this customer counts; an unknown id is refused like an empty list of
        // items.
        const address = customer.addresses.find(({ id }) => id === args.addressId);
        const [first] = args.items;
        if (!address || !first) throw refusal('BadRequest', 'A return needs items and an address');
        if (args.items.some(({ reasonId }) => RESTRICTED_REASONS.includes(reasonId))) {
          throw refusal('BadRequest', 'Customer care has to look at an item first');
        }
        // An order may contain several pieces of one size, and each can be returned once.
        const returned = new Set<OrderLine>();
        // Matched lines are collected in `returned` and not marked yet, so the search has to skip
        // them itself. With two lines of the same size, the first item takes one, the second takes
        // the other, and a third is refused.
        for (const { id, sku, originalOrderId } of args.items) {
          const order = findOrder(customer, originalOrderId);
          const found = order.lines.find(
            (line) =>
              line.productId === id &&
              line.sku === sku &&
              canReturn(shop, order, line) &&
              !returned.has(line),
          );
          if (!found) throw refusal('BadRequest', 'An item can not be returned');
          returned.add(found);
        }
        // Taken after all checks, so a refused request uses up no id.
        const authorization = `RA${state.nextId()}`;
        // This is the link that `piecesOf` follows; without it the new return would show no
        // pieces.
        for (const line of returned) line.returnAuthorization = authorization;
        // `unshift` puts the newest return first. `orderId` is the order of the first item, even
        // if the items come from several orders, and it decides the currency, coupon and taxes of
        // the refund.
        customer.returns.unshift({
          authorization,
          orderId: findOrder(customer, first.originalOrderId).id,
          requestedAt: shop.clock.now(),
          status: 'created',
        });
        // Free shipping depends on the country of the chosen address, not on that of the order.
        return {
          authorizationNumber: authorization,
          items: args.items.map(({ id }) => ({ id, originalId: id })),
          isFreeShipping: FREE_RETURNS.includes(address.countryCode.toLowerCase()),
        };
      },
    },
  };
}
