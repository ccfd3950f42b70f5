/*
 * Describes a placed order with its parcels, amounts, delivery estimate and points. The amounts
 * come from totalsOfOrder and chargedFor, as in the order queries, so both show the same sums.
 * Items are grouped by warehouse into sub-orders, while the totals, the points and the estimate
 * are worked out once for the whole order. The code here only reads the order.
 */
import { findCountry } from '../data/prices';
import { sizeLabel } from '../data/sizes';
import { toLanguage } from '../data/texts';
import type { CommerceState, Order } from './commerceState';
import { deliveryOffers, toDeliveryOffer } from './deliveryOffers';
import { splitByWarehouse } from './draftOrderAnswer';
import { pointsFor } from './loyaltyPoints';
import { currencyCode, formatMoney } from './money';
import { totalsOfOrder } from './orderAnswer';
import { chargedFor } from './orderTotals';
import { findVariant } from './shopper';
import { taxRule } from './taxes';
import { textIn } from './texts';

export function toPlacedOrder(state: CommerceState, order: Order, languageCode: string) {
  const country = findCountry(state.shop, order.country);
  const { currency } = country;
  const language = toLanguage(languageCode);
  const totals = totalsOfOrder(state.shop, order);
  // Bound to the currency of the order's country, so that all amounts of the answer are formatted
  // alike.
  const money = (amount: number) => formatMoney(amount, currency);
  const offers = deliveryOffers(country);
  // The order keeps only the name and price of its delivery, so the offer is found again by its
  // untranslated name. If none matches, the first offer stands in. That affects the method's name
  // and the estimate, but not the amount charged, which comes from the order through the totals.
  const offer = offers.find(({ name }) => name === order.delivery.name) ?? offers[0];
  // Starts from the time of the order instead of the current time, so asking again later doesn't
  // move the estimate.
  const delivery = toDeliveryOffer(offer, country, languageCode, order.placedAt);
  const isIncluded = taxRule(country) === 'included';

  // The sub-orders are numbered from 1: order 1001 from two warehouses has 1001-1 and 1001-2.
  // Billing and shipping count as the same if their address ids match, whatever the other fields
  // say. This holds when no billing address was given, because prepareOrder then uses the draft's
  // address for both.
  return {
    legacyId: order.id,
    uuid: order.uuid,
    id: String(order.id),
    date: new Date(order.placedAt).toISOString(),
    orderOrigin: 'app',
    shippingAddress: order.shippingAddress,
    billingAddress: order.billingAddress,
    isBillingSameAsShipping: order.shippingAddress.id === order.billingAddress.id,
    currency: {
      code: currencyCode(currency),
      format: currency.format,
      fullFormat: `${currency.format} ${currencyCode(currency)}`,
    },
    payment: {
      method: order.payment.method,
      card: order.payment.lastDigits
        ? {
            brand: order.payment.network ?? null,
            numberFormatted: `**** ${order.payment.lastDigits}`,
          }
        : null,
    },
    subOrders: splitByWarehouse(state, order.lines).map(({ location, lines }, at) => ({
      id: `${order.id}-${at + 1}`,
      fulfillmentLocation: location,
      items: lines.flatMap((line) => {
        const { sku, regular, isFinalSale } = line;
        const found = findVariant(state.shop, sku);
        // Drops the line from the items, as toOrderLine does, while its sub-order remains and the
        // totals still include its price.
        if (!found) return [];
        const { product, variant } = found;
        // In dollars, a full-price piece at 59.99 with a code for 15 percent gets 9.00 off,
        // rounded from 8.9985, and costs 50.99. It then counts as discounted, just like a piece
        // that was on sale already.
        const paid = chargedFor(line, order.coupon, currency);
        return [
          {
            id: product.id,
            brandId: product.brand.id,
            brand: product.brand.name,
            sku,
            name: product.name[language],
            size: sizeLabel(variant.size, country),
            imageUrl: product.images[0] ?? '',
            isFinalSale,
            isDiscounted: paid < regular,
            fullPrice: regular,
            fullPriceFormatted: money(regular),
            displayPrice: paid,
            displayPriceFormatted: money(paid),
            price: paid,
          },
        ];
      }),
      shippingEstimate: {
        lowerBound: delivery.deliveryPromiseLower,
        upperBound: delivery.deliveryPromiseUpper,
      },
    })),
    shipping: { methodName: delivery.name },
    totals: {
      subTotal: totals.subTotal,
      subTotalFormatted: money(totals.subTotal),
      discount: totals.discount,
      discountFormatted: money(totals.discount),
      shipping: totals.delivery,
      shippingFormatted: money(totals.delivery),
      isDutyIncluded: isIncluded,
      isTaxAndDutyIncluded: isIncluded,
      taxes: totals.taxes.map((tax) => ({ ...tax, amountFormatted: money(tax.amount) })),
      total: totals.total,
      totalFormatted: money(totals.total),
    },
    loyalty: {
      pointsPreview: pointsFor(order.lines, order.coupon, currency),
      checkoutFootnote: textIn(
        languageCode,
        'Points count once the return period has ended.|Les points comptent une fois la période de retour terminée.|ポイントは返品期間の終了後に確定します。|포인트는 반품 기간이 끝난 후 적립됩니다.|积分将在退货期结束后生效。',
      ),
    },
  };
}
