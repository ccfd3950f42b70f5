/*
 * Answers the operations on carts and wishlists, and moves items between the two. The rules for
 * carts are in the cart functions, while those for wishlists are here. Each change runs its checks
 * first and throws a refusal before it alters anything, then answers with the whole cart or
 * wishlist as it is afterwards. A wishlist always needs a customer from the session, but a cart
 * can also belong to a guest.
 */
import { addPieces, findCart, openCart, removePieces, toCartAnswer, type CartPlace } from './carts';
import type { CommerceState, Customer } from './commerceState';
import { refusal } from './refusal';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';
import { findVariant, toLineItem, toShopper } from './shopper';

/**
 * The limit is inclusive: with 98 wishes, two more fit and three are refused.
 */
const MOST_WISHES = 100;

type CartArgs = CartPlace & { customerId?: number | null };
type CartChange = CartArgs & { token: string; skus: string[] };
type WishArgs = { customerId: number; countryCode: string; languageCode: string };
type WishChange = WishArgs & { skus: string[] };
/**
 * `skus` is one list for both sides: what leaves one place arrives in the other.
 */
type Move = WishChange & { cartToken: string };

export function createCartResolvers(state: CommerceState): CommerceResolvers {
  const { shop } = state;

  // Items for which `toLineItem` gives nothing are left out of the answer but stay in the stored
  // wishlist.
  const toWishlist = (customer: Customer, { countryCode, languageCode }: WishArgs) => {
    const shopper = toShopper(countryCode, languageCode, customer);
    return {
      customerId: customer.id,
      items: customer.wishlist.flatMap((sku) => toLineItem(shop, sku, shopper) ?? []),
    };
  };

  // Adds all of the skus or none. The checks for unknown sizes, known wishes and the limit all
  // come before the change, and the first two name the skus at fault.
  const addWishes = (customer: Customer, skus: string[]) => {
    const unknown = skus.filter((sku) => !findVariant(shop, sku));
    if (unknown.length > 0) {
      throw refusal('SkuNotFound', 'No size has this sku', { skus: unknown });
    }
    const known = skus.filter((sku) => customer.wishlist.includes(sku));
    if (known.length > 0) {
      throw refusal('ProductInWishlist', 'The wishlist holds it already', { skus: known });
    }
    if (customer.wishlist.length + skus.length > MOST_WISHES) {
      throw refusal('WishlistFull', 'The wishlist is full');
    }
    // The new wishes go to the front, in the order of the request. The set drops a sku that the
    // request repeats.
    customer.wishlist.unshift(...new Set(skus));
  };

  // One sku on the wishlist is enough. It refuses only if none of them is there, which includes an
  // empty list.
  const requireWishes = (customer: Customer, skus: string[]) => {
    if (!skus.some((sku) => customer.wishlist.includes(sku))) {
      throw refusal('NotFound', 'The wishlist does not hold it', { skus });
    }
  };

  // Skus that aren't on the wishlist are ignored, as long as at least one is.
  const removeWishes = (customer: Customer, skus: string[]) => {
    requireWishes(customer, skus);
    customer.wishlist = customer.wishlist.filter((sku) => !skus.includes(sku));
  };

  return {
    Query: {
      getCart: (
        args: CartArgs & { token?: string | null; coupon?: string | null },
        session: Session,
      ) => {
        // Without a customer id the request is a guest's, and no session is needed.
        const customer = args.customerId ? session.require(args.customerId) : undefined;
        const cart = openCart(state, args.token, customer);
        // A coupon that is left out keeps the present one, while null removes it.
        if (args.coupon !== undefined) cart.coupon = args.coupon ?? undefined;
        return toCartAnswer(state, cart, args, customer);
      },
      getWishList: (args: WishArgs, session: Session) =>
        toWishlist(session.require(args.customerId), args),
    },
    Mutation: {
      // Uses `session.find` and not `session.require`, because a guest has no customer id. The
      // customer matters only for the answer.
      addItemsToCartV2: (args: CartChange, session: Session) => {
        const cart = findCart(state, args.token);
        addPieces(state, cart, args.skus);
        return toCartAnswer(state, cart, args, session.find(args.customerId));
      },
      deleteItemsFromCartV2: (args: CartChange, session: Session) => {
        const cart = findCart(state, args.token);
        removePieces(state, cart, args.skus);
        return toCartAnswer(state, cart, args, session.find(args.customerId));
      },
      addItemsToWishList: (args: WishChange, session: Session) => {
        const customer = session.require(args.customerId);
        addWishes(customer, args.skus);
        return toWishlist(customer, args);
      },
      deleteItemsFromWishList: (args: WishChange, session: Session) => {
        const customer = session.require(args.customerId);
        removeWishes(customer, args.skus);
        return toWishlist(customer, args);
      },
      moveItemsFromCartToWishList: (args: Move, session: Session) => {
        const customer = session.require(args.customerId);
        // An unknown cart is refused here, before the wishlist changes.
        const cart = findCart(state, args.cartToken);
        // The wishlist comes first because it can refuse, for example when it is full. The pieces
        // then stay in the cart. `removePieces` has no refusal of its own.
        addWishes(customer, args.skus);
        removePieces(state, cart, args.skus);
        return toWishlist(customer, args);
      },
      moveItemsFromWishListToCart: (args: Move, session: Session) => {
        const customer = session.require(args.customerId);
        // Check this first, so that a refused move changes nothing.
        requireWishes(customer, args.skus);
        // Adding can still fail if the cart is full or a size is out of stock. The wishes are
        // removed only afterwards, so they aren't lost.
        addPieces(state, findCart(state, args.cartToken), args.skus);
        removeWishes(customer, args.skus);
        return toWishlist(customer, args);
      },
    },
  };
}
