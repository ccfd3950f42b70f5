import { randomUUID } from 'node:crypto';

import type { DraftOrderAddress, DraftOrderInput } from '../../src/data/commerce/generated';
import { findCountry } from '../data/prices';
import { toCommerceProduct } from './commerceProduct';
import type { CommerceState, Customer, DraftOrder } from './commerceState';
import { refusal } from './refusal';
import { currentPrice, findVariant, toShopper } from './shopper';

const HOURS = 2;

/** Refuses sizes that can't be sold, with an error type that tells the app why. */
function refuseUnsellable({ shop }: CommerceState, skus: readonly string[], country: string) {
  if (skus.length === 0) throw refusal('AllOrderItemsRemoved', 'The order has no items left');
  const unknown = skus.filter((sku) => !findVariant(shop, sku));
  if (unknown.length > 0) {
    throw refusal('SkuNotFound', 'No size has this sku', { skus: unknown });
  }
  const restricted = skus.filter((sku) =>
    findVariant(shop, sku)?.product.excludedCountries.includes(country),
  );
  if (restricted.length > 0) {
    throw refusal('ProductsRestricted', 'Not sold to this country', { skus: restricted });
  }
  const missing = skus.filter((sku) => {
    const found = findVariant(shop, sku);
    const pieces = skus.filter((one) => one === sku).length;
    return !found?.product.isDisplayed || found.variant.stock < pieces;
  });
  if (missing.length > 0) {
    throw refusal('IncompleteFulfillmentPlan', 'Out of stock', { skus: [...new Set(missing)] });
  }
}

export function createDraft(
  state: CommerceState,
  input: DraftOrderInput,
  customer: Customer | undefined,
): DraftOrder {
  const { shop } = state;
  const { code: country } = findCountry(
    shop,
    input.shippingAddress.countryCode || (input.countryCode ?? ''),
  );
  refuseUnsellable(state, input.skus, country);
  const id = randomUUID();
  const shopper = toShopper(country, input.languageCode, customer);
  const draft: DraftOrder = {
    id,
    country,
    languageCode: input.languageCode,
    address: input.shippingAddress,
    coupon: input.coupon ?? undefined,
    automaticCode: shop.settings.automaticCode ?? undefined,
    deliveryKey: input.selectedShippingKeyName ?? undefined,
    createdAt: shop.clock.now(),
    lines: input.skus.flatMap((sku, at) => {
      const product = findVariant(shop, sku)?.product;
      if (!product) return [];
      const item = toCommerceProduct(shop, product, shopper);
      return [
        {
          itemId: `${id.slice(0, 8)}-${at + 1}`,
          productId: product.id,
          sku,
          regular: item.price.regular,
          paid: currentPrice(item),
          isFinalSale: item.isFinalSale,
        },
      ];
    }),
  };
  state.drafts.set(id, draft);
  return draft;
}

export function findDraft({ drafts, shop }: CommerceState, id: string): DraftOrder {
  const draft = drafts.get(id);
  if (!draft || shop.clock.now() - draft.createdAt > HOURS * 60 * 60 * 1000) {
    throw refusal('DraftOrderNotFound', 'The draft order does not exist any more');
  }
  return draft;
}

export type DraftChange = {
  id: string;
  languageCode: string;
  shippingAddress: DraftOrderAddress;
  coupon?: string | null;
  selectedShippingKeyName?: string | null;
};

export function updateDraft(
  state: CommerceState,
  { id, languageCode, shippingAddress, coupon, selectedShippingKeyName }: DraftChange,
  customer: Customer | undefined,
): DraftOrder {
  const draft = findDraft(state, id);
  const { code } = findCountry(state.shop, shippingAddress.countryCode);
  const skus = draft.lines.map(({ sku }) => sku);
  refuseUnsellable(state, skus, code);
  const change = {
    languageCode,
    address: shippingAddress,
    coupon: coupon ?? undefined,
    automaticCode: state.shop.settings.automaticCode ?? undefined,
    deliveryKey: selectedShippingKeyName ?? undefined,
  };
  if (code === draft.country) return Object.assign(draft, change);
  // Prices differ by country, so the lines are created again. The draft keeps its id.
  const { lines } = createDraft(state, { skus, languageCode, shippingAddress }, customer);
  return Object.assign(draft, change, { country: code, lines });
}
