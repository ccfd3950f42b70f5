import { getClients } from '../../../data/clients/getClients';
import {
  AddItemsToCartDocument,
  DeleteItemsFromCartDocument,
  GetCartDocument,
  MoveItemsFromCartToWishListDocument,
  MoveItemsFromWishListToCartDocument,
  type CartFragment,
} from '../../../data/commerce/generated';
import type { CartFacts } from './cartMachine';

const commerceClient = () => {
  const { appSyncClient } = getClients();
  if (!appSyncClient) throw new Error('The bag was asked for before there is a client');
  return appSyncClient;
};

/** The holder keeps the bag, and nobody else: a cached one could come back after it was left. */
const fetchPolicy = 'no-cache';

/** Without its token or its pieces, an answer says nothing about the bag. */
const wholeCart = (cart: CartFragment | null | undefined) =>
  cart?.token && cart.items ? cart : undefined;

export async function readCart({ token, ...facts }: CartFacts): Promise<CartFragment> {
  const { data } = await commerceClient().query({
    query: GetCartDocument,
    variables: { ...facts, token: token || undefined, shippingTotal: 0 },
    fetchPolicy,
    // A question that follows a change must not share the answer to one that came before it.
    context: { queryDeduplication: false },
  });
  const cart = wholeCart(data?.getCart);
  if (!cart) throw new Error('The shop has answered without a bag');
  return cart;
}

/** Gives the changed bag, or nothing when the answer lacks it. */
export async function changeCart(kind: 'add' | 'remove', facts: CartFacts, skus: string[]) {
  // It says for whom the bag is, like every request for it: else its prices would be another's.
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

/** Gives the customer's changed wishlist, or nothing when the answer lacks it. */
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
