import { findCountry, percentBelow } from '../data/prices';
import { sizeLabel } from '../data/sizes';
import { toLanguage } from '../data/texts';
import { LOW_STOCK } from './commerceProduct';
import type { CommerceState, Customer, DraftOrder, OrderLine } from './commerceState';
import { percentOff } from './coupons';
import { couponOf } from './draftCoupon';
import { deliveryOffers, toDeliveryOffer } from './deliveryOffers';
import { legalEntityOf } from './legalEntity';
import { pointsFor } from './loyaltyPoints';
import { currencyCode, formatMoney } from './money';
import { toNotice } from './notice';
import { chargedFor, lineDiscount, toDraftPrices } from './orderTotals';
import { findVariant } from './shopper';
import { customsWarning } from './taxes';
import { textIn } from './texts';

/** Products for the home are shipped from a warehouse of their own. */
const warehouseOf = ({ shop }: CommerceState, { sku }: OrderLine) =>
  findVariant(shop, sku)?.product.department === 'everything-else' ? 'Toronto' : 'Montreal';

export const splitByWarehouse = (state: CommerceState, lines: readonly OrderLine[]) =>
  [...new Set(lines.map((line) => warehouseOf(state, line)))].map((location) => ({
    location,
    lines: lines.filter((line) => warehouseOf(state, line) === location),
  }));

export const isComplete = ({ address }: DraftOrder) =>
  Boolean(address.firstName && address.address && address.city);

export function chosenOffer({ shop }: CommerceState, draft: DraftOrder) {
  const offers = deliveryOffers(findCountry(shop, draft.country));
  return offers.find(({ methodKeyName }) => methodKeyName === draft.deliveryKey) ?? offers[0];
}

function toItem(
  { shop }: CommerceState,
  line: OrderLine,
  draft: DraftOrder,
  coupon: string | undefined,
) {
  const found = findVariant(shop, line.sku);
  if (!found) return [];
  const { product, variant } = found;
  const country = findCountry(shop, draft.country);
  const language = toLanguage(draft.languageCode);
  const discount = lineDiscount(line, coupon, country.currency);
  const subTotal = chargedFor(line, coupon, country.currency);
  const percentage = percentBelow(shop, line.regular, subTotal);
  const isPublicSale = line.paid === product.prices[country.currency.code]?.sale;
  const reduced = isPublicSale ? 'markdown' : 'private_sale';
  return [
    {
      id: product.id,
      sku: line.sku,
      name: product.name[language],
      code: product.code,
      brandId: String(product.brand.id),
      brandName: product.brand.name,
      sizeId: String(variant.size.id),
      sizeName: sizeLabel(variant.size, country),
      allCategoryIds: product.categoryPath.map(({ id }) => id),
      isLowInStock: variant.stock <= LOW_STOCK,
      lowStockLevel: variant.stock <= LOW_STOCK ? variant.stock : null,
      categoryName: product.categoryPath.at(-1)?.name[language] ?? '',
      isFinalSale: line.isFinalSale,
      imageUrl: product.images[0] ?? '',
      prices: {
        subTotal,
        subTotalFormatted: formatMoney(subTotal, country.currency),
        discount,
        discountFormatted: formatMoney(discount, country.currency),
        priceSource: line.paid < line.regular ? reduced : discount > 0 ? 'coupon' : 'full_price',
        fullPrice: line.regular,
        fullPriceFormatted: formatMoney(line.regular, country.currency),
        discountPercentage: percentage,
        discountPercentageFormatted: `${Math.round(percentage)}%`,
      },
    },
  ];
}

export function toDraftAnswer(state: CommerceState, draft: DraftOrder, customer?: Customer) {
  const { languageCode } = draft;
  const country = findCountry(state.shop, draft.country);
  const { currency } = country;
  const now = state.shop.clock.now();
  const chosen = chosenOffer(state, draft);
  const isKnown = isComplete(draft);
  const { settings } = state.shop;
  const { code, isOwn, isAutomatic } = couponOf(draft);
  const charged = {
    country,
    lines: draft.lines,
    stateCode: draft.address.stateCode,
    delivery: chosen.price,
    coupon: code,
  };
  const isUnknownCode = percentOff(draft.coupon) === 0;
  const warning = customsWarning(country, languageCode);
  const say = (row: string) => textIn(languageCode, row);

  return {
    id: draft.id,
    prices: toDraftPrices(charged, isKnown, languageCode),
    subOrders: splitByWarehouse(state, draft.lines).map(({ location, lines }, at) => {
      const offer = toDeliveryOffer(chosen, country, languageCode, now);
      return {
        fulfillmentLocation: location,
        items: lines.flatMap((line) => toItem(state, line, draft, code)),
        shippingOffer: offer,
        // Delivery is charged once for the whole order, so only the first sub-order has a price for it.
        prices: toDraftPrices(
          { ...charged, lines, delivery: at === 0 ? chosen.price : 0 },
          isKnown,
          languageCode,
        ),
      };
    }),
    currency: {
      code: currencyCode(currency),
      format: currency.format,
      fullFormat: `${currency.format} ${currencyCode(currency)}`,
      formatWithDecimals: currency.format,
    },
    shipping: {
      message: settings.shippingMessage ?? null,
      selectedOfferKeyName: chosen.methodKeyName,
      offers: deliveryOffers(country).map((offer) =>
        toDeliveryOffer(offer, country, languageCode, now),
      ),
    },
    legalEntity: legalEntityOf(country, languageCode),
    shouldShowVatDutyExclusionWarning: warning !== null,
    vatDutyExclusionWarning: warning,
    importantNotice: toNotice(settings.importantNotice),
    coupon: {
      applied: isOwn || isAutomatic,
      isAutoApply: isAutomatic,
      shouldShowCouponBox: true,
      message: isOwn
        ? say('Code applied|Code appliqué|適用済み|적용됨|已使用')
        : isAutomatic
          ? say(
              '{} % off, applied for you|{} % de réduction appliquée pour vous|{}%オフを適用しました|{}% 할인이 적용되었습니다|已自动减免{}%',
            ).replace('{}', String(percentOff(code)))
          : null,
      unappliedReason:
        !draft.coupon || isOwn
          ? null
          : isUnknownCode
            ? say(
                'This code is not valid.|Ce code n’est pas valide.|このコードは無効です。|유효하지 않은 코드입니다.|此代码无效。',
              )
            : say(
                'This code applies to full-priced items.|Ce code s’applique aux articles à prix courant.|このコードは定価商品に適用されます。|정가 상품에만 적용됩니다.|此代码仅适用于正价商品。',
              ),
    },
    loyalty: customer ? { pointsPreview: pointsFor(draft.lines, code, currency) } : null,
  };
}
