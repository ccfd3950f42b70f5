import { getClients } from '../../data/clients/getClients';
import {
  AddItemsToCartDocument,
  DeleteItemsFromCartDocument,
  GetCartDocument,
  MoveItemsFromCartToWishListDocument,
  MoveItemsFromWishListToCartDocument,
  type CartFragment,
} from '../../data/commerce/generated';
import type { CartFacts } from './record/cartMachine';

const commerceClient = () => {
  const { appSyncClient } = getClients();
  if (!appSyncClient) throw new Error('The bag was asked for before there is a client');
  return appSyncClient;
};

/** Apollo must not cache the bag: after an order, it could return the old one. */
const fetchPolicy = 'no-cache';

/** Treats an incomplete response, without a token or without items, like a missing one. */
const wholeCart = (cart: CartFragment | null | undefined) =>
  cart?.token && cart.items ? cart : undefined;

export async function readCart({ token, ...facts }: CartFacts): Promise<CartFragment> {
  const { data } = await commerceClient().query({
    query: GetCartDocument,
    variables: { ...facts, token: token || undefined, shippingTotal: 0 },
    fetchPolicy,
    // Keeps Apollo from reusing a running query that was sent before the last mutation.
    context: { queryDeduplication: false },
  });
  const cart = wholeCart(data?.getCart);
  if (!cart) throw new Error('The shop has answered without a bag');
  return cart;
}

/** Returns the changed bag, or undefined if the response lacks it. */
export async function changeCart(kind: 'add' | 'remove', facts: CartFacts, skus: string[]) {
  // The prices in the response depend on the customer, the country and the language.
  const { country: countryCode, ...rest } = facts;
  const variables = { ...rest, countryCode, shippingTotal: 0, skus };
  const client = commerceClient();
  if (kind === 'add') {
    const add = { mutation: AddItemsToCartDocument, variables, fetchPolicy } as const;
    return wholeCart((await client.mutate(add)).data?.addItemsToCartV2);
  }
  const remove = { mutation: DeleteItemsFromCartDocument, variables, fetchPolicy } as const;
  return wholeCart((await client.mutate(remove)).data?.deleteItemsFromCartV2);
}

/** Returns the changed wishlist, or nothing if the response lacks it. */
export async function movePieces(target: 'wishlist' | 'bag', facts: CartFacts, skus: string[]) {
  const { token: cartToken, country: countryCode, ...rest } = facts;
  const variables = { ...rest, countryCode, cartToken, skus };
  const client = commerceClient();
  if (target === 'bag') {
    const move = { mutation: MoveItemsFromWishListToCartDocument, variables, fetchPolicy } as const;
    return (await client.mutate(move)).data?.moveItemsFromWishListToCart;
  }
  const move = { mutation: MoveItemsFromCartToWishListDocument, variables, fetchPolicy } as const;
  return (await client.mutate(move)).data?.moveItemsFromCartToWishList;
}
