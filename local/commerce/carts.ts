/*
 * Keeps the carts: finds, creates and merges them, changes their pieces and works out the answer
 * with its totals. A cart stores only skus, one entry for each piece, and prices are looked up
 * anew for each answer. A cart without a `customerId` is a guest's. Every change of the pieces
 * ends in `touch`, which the app's cache depends on. Even an answer can change the cart, because
 * `toCartAnswer` first removes what can no longer be bought.
 */
import { randomUUID } from 'node:crypto';

import { findCountry } from '../data/prices';
import { toLanguage } from '../data/texts';
import type { Cart, CommerceState, Customer } from './commerceState';
import { currencyCode, formatMoney, formatWithCode } from './money';
import { toNotice } from './notice';
import { lineDiscount } from './orderTotals';
import { refusal } from './refusal';
import { currentPrice, findVariant, toLineItem, toShopper } from './shopper';

/**
 * Counts pieces, not different skus. `addPieces` refuses more, while a merge at the login cuts the
 * list.
 */
const MOST_PIECES = 30;

export type CartPlace = {
  languageCode: string;
  countryCode: string;
  shippingTotal: number;
};

/**
 * Unlike `openCart`, this never creates a cart: an unknown token is refused.
 */
export function findCart({ carts }: CommerceState, token: string): Cart {
  const cart = carts.get(token);
  if (!cart) throw refusal('NotFound', 'Cart not found');
  return cart;
}

export const ownCart = ({ carts }: CommerceState, { id }: Customer) =>
  [...carts.values()].find(({ customerId }) => customerId === id);

/** At the login, merges a guest's cart with the one that the customer has from an earlier session. */
function join(
  state: CommerceState,
  guestCart: Cart,
  { id }: Customer,
  own: Cart | undefined,
): Cart {
  // With this setting, the customer's own or a new cart is kept, so the token differs from the
  // guest's. Otherwise the guest's cart and its token live on.
  const isNewToken = state.shop.settings.cartTokenAtLogin === 'changed';
  const kept = isNewToken ? (own ?? createCart(state)) : guestCart;
  // The customer's earlier pieces come first, so the cut takes the guest's last ones: 25 and 8
  // make 33, and three of the guest's are dropped.
  const skus = [...(own?.skus ?? []), ...guestCart.skus].slice(0, MOST_PIECES);
  // The guest's coupon wins, as it is the more recent visit.
  const coupon = guestCart.coupon ?? own?.coupon;
  // Removes both carts before the kept one is put back, so the customer ends up with one cart and
  // the other token stops working.
  for (const { token } of [guestCart, own ?? guestCart]) state.carts.delete(token);
  state.carts.set(kept.token, Object.assign(kept, { customerId: id, skus, coupon }));
  touch(state, kept);
  return kept;
}

/**
 * Finds or creates the cart for `getCart`. Ignores a `token` that is unknown or belongs to another customer.
 */
export function openCart(
  state: CommerceState,
  token: string | null | undefined,
  customer: Customer | undefined,
): Cart {
  const named = state.carts.get(token ?? '');
  // Only a cart without an owner can be merged or given to a guest.
  const guestCart = named?.customerId === undefined ? named : undefined;
  if (!customer) return guestCart ?? createCart(state);
  const own = ownCart(state, customer);
  if (guestCart) return join(state, guestCart, customer, own);
  // A customer without any cart gets a new one, which has an owner from the start.
  return own ?? Object.assign(createCart(state), { customerId: customer.id });
}

/** `updatedAt` must be different after each change, because the app's cache uses it in the cart's key. */
function touch({ shop }: CommerceState, cart: Cart) {
  // The clock alone isn't enough, since two changes can fall in the same millisecond. At 1000 with
  // `updatedAt` 1000, the result is 1001.
  cart.updatedAt = Math.max(shop.clock.now(), cart.updatedAt + 1);
}

function createCart(state: CommerceState): Cart {
  const cart: Cart = { token: randomUUID(), skus: [], updatedAt: state.shop.clock.now() };
  state.carts.set(cart.token, cart);
  return cart;
}

/**
 * Adds all pieces or none: `wanted` is a copy, and the cart takes it over only after the last
 * check.
 */
export function addPieces(state: CommerceState, cart: Cart, skus: readonly string[]) {
  if (cart.skus.length + skus.length > MOST_PIECES) throw refusal('CartFull', 'The cart is full');
  const wanted = [...cart.skus, ...skus];
  for (const sku of skus) {
    const found = findVariant(state.shop, sku);
    if (!found) throw refusal('SkuNotFound', `No size has the sku ${sku}`, { skus: [sku] });
    // Counts the pieces in the cart together with the new ones. With a stock of 2 and one in the
    // cart, a request for two more makes 3 and is refused.
    if (wanted.filter((one) => one === sku).length > found.variant.stock) {
      throw refusal('ProductOutOfStock', `${sku} is out of stock`, { skus: [sku] });
    }
  }
  cart.skus = wanted;
  touch(state, cart);
}

/** Removes one piece for each entry of `skus`. */
export function removePieces(state: CommerceState, cart: Cart, skus: readonly string[]) {
  for (const sku of skus) {
    // Takes the last piece with this sku, so the others keep their places. A sku that isn't in the
    // cart is skipped.
    const at = cart.skus.lastIndexOf(sku);
    if (at >= 0) cart.skus.splice(at, 1);
  }
  touch(state, cart);
}

/**
 * Removes pieces that are sold out, withdrawn or not sold to this country, and returns their names. The app
 * learns of them only from this answer.
 */
function sanitize(
  state: CommerceState,
  cart: Cart,
  languageCode: string,
  country: string,
): string[] {
  const { shop } = state;
  // The stock that is left for each sku while the cart is read from front to back.
  const left = new Map<string, number>();
  const gone = cart.skus.filter((sku) => {
    const found = findVariant(shop, sku);
    const isSold = found?.product.isDisplayed && !found.product.excludedCountries.includes(country);
    // Something that isn't sold here counts as a stock of 0. With a stock of 1 and three pieces in
    // the cart, the values are 1, 0 and -1, so the first piece stays and two go.
    const stock = left.get(sku) ?? (isSold ? found.variant.stock : 0);
    left.set(sku, stock - 1);
    return stock <= 0;
  });
  // `gone` has one entry for each piece, as `removePieces` expects. If nothing is gone, the cart
  // isn't touched and `updatedAt` stays the same.
  if (gone.length > 0) removePieces(state, cart, gone);
  // A withdrawn product still has a name to report, but a sku that is no longer found has none and
  // is left out.
  return gone.flatMap((sku) => {
    const product = findVariant(shop, sku)?.product;
    return product ? [product.name[toLanguage(languageCode)]] : [];
  });
}

export function toCartAnswer(
  state: CommerceState,
  cart: Cart,
  { languageCode, countryCode, shippingTotal }: CartPlace,
  customer?: Customer,
) {
  const { code, currency } = findCountry(state.shop, countryCode);
  // This must come before the items are read, so that the totals cover only what is left.
  const sanitizedItems = sanitize(state, cart, languageCode, code);
  const shopper = toShopper(countryCode, languageCode, customer);
  const items = cart.skus.flatMap((sku) => toLineItem(state.shop, sku, shopper) ?? []);
  const sum = (some: typeof items) => some.reduce((total, item) => total + currentPrice(item), 0);
  const total = sum(items);
  // Adds up the coupon's discount piece by piece, from the regular and the current price. The
  // coupon counts as validated only if the sum is above zero.
  const discount = items.reduce((taken, item) => {
    const line = { regular: item.price.regular, paid: currentPrice(item) };
    return taken + lineDiscount(line, cart.coupon, currency);
  }, 0);
  // The coupon doesn't reduce the shipping: 300 with a discount of 30 and shipping of 20 gives
  // 290.
  const finalTotal = total - discount + shippingTotal;
  return {
    token: cart.token,
    dateUpdated: new Date(cart.updatedAt).toISOString(),
    currency: currencyCode(currency),
    quantity: items.length,
    items,
    total,
    totalSale: sum(items.filter(({ isSale }) => isSale)),
    finalTotal,
    formatTotal: formatMoney(total, currency),
    formatFinalTotal: formatMoney(finalTotal, currency),
    fullFormatFinalTotal: formatWithCode(finalTotal, currency),
    importantNotice: toNotice(state.shop.settings.importantNotice),
    coupon: cart.coupon
      ? { couponCode: cart.coupon, message: null, validated: discount > 0 }
      : null,
    sanitizedItems,
  };
}
