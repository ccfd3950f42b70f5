/*
 * Turns a stored order into the answer of the order queries, and decides what the customer may
 * still do with it. toOrderAnswer takes its sums from totalsOfOrder and its items from
 * toOrderLine, and both rest on chargedFor, so the prices of the pieces agree with the subtotal.
 * Whether an order can be changed or returned is worked out from its status and the shop's clock
 * at each call, so the same order can give another answer later. The code here writes nothing to
 * the order.
 */
import { DAY } from '../data/clock';
import { findCountry, percentBelow } from '../data/prices';
import { sizeLabel } from '../data/sizes';
import { toLanguage } from '../data/texts';
import type { LocalShop } from '../data/types';
import { commerceGender } from './commerceProduct';
import type { Customer, Order, OrderLine } from './commerceState';
import { currencyCode, formatMoney, formatWithCode } from './money';
import { chargedFor, totalsOf } from './orderTotals';
import { findVariant } from './shopper';
import { taxRule } from './taxes';
import { dateIn, textIn } from './texts';

/**
 * Counted from the moment the order was placed, not from its shipment.
 */
const RETURN_DAYS = 30;
/**
 * The comparison is exact, including the capital in Placed. New orders start as received. An order
 * on hold stays changeable, so it can still be cancelled.
 */
const CHANGEABLE = ['Placed', 'received', 'approved', 'hold'];

export const canChange = ({ status }: Order) => CHANGEABLE.includes(status);

/**
 * Takes the delivery price and the coupon code from the order itself, but looks up the country and
 * its tax rates again at each call.
 */
export const totalsOfOrder = (shop: LocalShop, order: Order) =>
  totalsOf({
    lines: order.lines,
    country: findCountry(shop, order.country),
    stateCode: order.shippingAddress.stateCode,
    delivery: order.delivery.price,
    coupon: order.coupon,
  });

/**
 * All four conditions must hold for the single piece. The limit is exclusive: a shipped piece can
 * go back after 29 days and 23 hours, but not at exactly 30 days.
 */
export const canReturn = (shop: LocalShop, order: Order, line: OrderLine) =>
  order.status === 'shipped' &&
  !line.isFinalSale &&
  !line.returnAuthorization &&
  shop.clock.now() - order.placedAt < RETURN_DAYS * DAY;

/** In the older order queries, `status` also tells whether the customer has returned something. */
export function legacyStatus(order: Order, { returns }: Customer) {
  // One return is enough to mark the whole order, even if it covers a single piece. If there are
  // several, the first in the customer's list decides.
  const found = returns.find(({ orderId }) => orderId === order.id);
  if (!found) return order.status;
  // A return without a processing time is still open.
  return found.processedAt === undefined ? 'returned' : 'returnProcessed';
}

/**
 * Gives a list of one item, or an empty one if the SKU isn't found, so that flatMap drops such a
 * line from the items. The order's totals still count it.
 */
export function toOrderLine(shop: LocalShop, order: Order, line: OrderLine, languageCode: string) {
  const found = findVariant(shop, line.sku);
  if (!found) return [];
  const { product, variant } = found;
  const country = findCountry(shop, order.country);
  const language = toLanguage(languageCode);
  // The price after the coupon, which also decides isDiscounted. With a code for 10 percent, a
  // piece at its full price of 100 costs 90 and counts as discounted. A piece already reduced from
  // 100 to 80 stays at 80, because codes don't apply to it.
  const paid = chargedFor(line, order.coupon, country.currency);
  return [
    {
      id: product.id,
      itemId: line.itemId,
      sku: line.sku,
      imageUrl: product.images[0] ?? '',
      name: product.name[language],
      brand: product.brand.name,
      brandId: product.brand.id,
      gender: commerceGender(product.department),
      size: sizeLabel(variant.size, country),
      displayPrice: formatMoney(paid, country.currency),
      formattedPrice: formatWithCode(paid, country.currency),
      fullPrice: formatMoney(line.regular, country.currency),
      discountRate: percentBelow(shop, line.regular, paid),
      isDiscounted: paid < line.regular,
      isFinalSale: line.isFinalSale,
      isReturnable: canReturn(shop, order, line),
      hasBeenReturned: line.returnAuthorization !== undefined,
      authorizationNumber: line.returnAuthorization ?? '',
    },
  ];
}

/** What customers can ask to change, written as "English|French|Japanese|Korean|Chinese". */
const CHANGES: [id: number, name: string][] = [
  [2, 'Edit shipping address|Modifier l’adresse|配送先を変更|배송지 변경|修改收货地址'],
  [4, 'Change delivery method|Changer la livraison|配送方法を変更|배송 방법 변경|更改配送方式'],
  [71, 'Add items|Ajouter des articles|商品を追加|상품 추가|添加商品'],
  [72, 'Remove items|Retirer des articles|商品を削除|상품 제거|移除商品'],
  [9, 'Other inquiry|Autre demande|その他|기타 문의|其他咨询'],
];

/**
 * The base for all order queries. Some resolvers spread the result and replace id or status, so
 * renaming either field here would leave both names in their answers. The list of possible changes
 * is the same for each order; only its active flags switch, all together, with canChange.
 */
export function toOrderAnswer(
  shop: LocalShop,
  order: Order,
  customer: Customer,
  languageCode: string,
) {
  const country = findCountry(shop, order.country);
  const { currency } = country;
  const language = toLanguage(languageCode);
  const totals = totalsOfOrder(shop, order);
  // One rule answers for duties and taxes alike, so the two flags in the payment can't differ.
  const isIncluded = taxRule(country) === 'included';
  // Takes the two renamed fields out before the spread, so that they don't appear under their old
  // names too. The country's name comes from the address, since a billing address may lie in
  // another country than the order.
  const toAddress = ({ postalCode, phoneNumber, ...address }: Order['shippingAddress']) => ({
    ...address,
    postCode: postalCode,
    phone: phoneNumber,
    countryName: findCountry(shop, address.countryCode).name[language],
  });
  // The order's number appears in three forms: for 1001, id is the number, orderId is the text and
  // invoiceId is K1001.
  return {
    id: order.id,
    orderId: String(order.id),
    invoiceId: `K${order.id}`,
    customerId: customer.id,
    status: order.status,
    orderDate: new Date(order.placedAt).toISOString(),
    shortFormattedOrderDate: dateIn(languageCode, order.placedAt, 'short'),
    longFormattedOrderDate: dateIn(languageCode, order.placedAt),
    totalFormatted: formatWithCode(totals.total, currency),
    items: order.lines.flatMap((line) => toOrderLine(shop, order, line, languageCode)),
    shippingAddress: toAddress(order.shippingAddress),
    billingAddress: toAddress(order.billingAddress),
    payment: {
      currency: currencyCode(currency),
      areDutiesIncluded: isIncluded,
      areDutiesAndTaxesIncluded: isIncluded,
      methodName: order.payment.method,
      network: order.payment.network ?? null,
      lastFourDigits: order.payment.lastDigits ?? null,
      totals: {
        total: totals.total,
        totalFormatted: formatWithCode(totals.total, currency),
        subtotal: totals.subTotal,
        subtotalFormatted: formatMoney(totals.subTotal, currency),
        shipping: totals.delivery,
        shippingFormatted: formatMoney(totals.delivery, currency),
        returnFee: 0,
        returnFeeFormatted: null,
      },
      taxes: Object.fromEntries(
        totals.taxes.map(({ name, rate, amount }) => [
          name,
          { rate, amount: formatMoney(amount, currency), amountValue: amount },
        ]),
      ),
    },
    shipment: {
      trackingUrl:
        order.status === 'shipped' ? `https://tracking.example/parcels/${order.id}` : null,
      carrierName: 'SWIFT PARCEL',
      categoryText: null,
      methodName: textIn(languageCode, order.delivery.name),
    },
    isStoreOrder: order.isStoreOrder ?? false,
    isOnHoldAllowed: canChange(order),
    isReturnable: order.lines.some((line) => canReturn(shop, order, line)),
    isDisabled: false,
    orderModificationOptions: CHANGES.map(([id, name], sequence) => ({
      id,
      name: textIn(languageCode, name),
      category: 'edit',
      description: null,
      active: canChange(order),
      sequence,
      hideInContact: false,
    })),
  };
}
