import { getClients } from '../../../data/clients/getClients';
import {
  AddItemsToCartDocument,
  DeleteItemsFromCartDocument,
  GetCartDocument,
  MoveItemsFromCartToWishListDocument,
  MoveItemsFromWishListToCartDocument,
  type CartFragment,
  type ProductWithSizeFragment,
} from '../../../data/commerce/generated';
import { isOutcomeUnknown } from '../../../data/errors/unknownOutcome';
import { sendChange } from '../../../session/sendChange';
import { noCart, stepCart, type CartEffect, type CartEvent, type CartFacts } from './cartRecord';

export type CartChangeFailed = (item: ProductWithSizeFragment, error: unknown) => void;

const commerceClient = () => {
  const { appSyncClient } = getClients();
  if (!appSyncClient) throw new Error('The bag was asked for before there is a client');
  return appSyncClient;
};

/** The bag is kept here and nowhere else: a cached one could come back after it was left. */
const fetchPolicy = 'no-cache';

async function readCart({ token, ...facts }: CartFacts): Promise<CartFragment> {
  const { data } = await commerceClient().query({
    query: GetCartDocument,
    variables: { ...facts, token: token || undefined, shippingTotal: 0 },
    fetchPolicy,
    // A question that follows a change must not share the answer to one that came before it.
    context: { queryDeduplication: false },
  });
  if (!data?.getCart) throw new Error('The shop has answered without a bag');
  return data.getCart;
}

const countPieces = (cart: CartFragment | undefined, sku: string) =>
  cart?.items.filter((item) => item?.size.sku === sku).length ?? 0;

/** The one owner of the bag and of the token that names it: whoever reads or changes it goes through here. */
export function createCartHolder(storeToken: (token: string | null, replaces?: string) => void) {
  let state = noCart;
  let newestAnswer: Promise<CartFragment | undefined> = Promise.resolve(undefined);
  let lastChange: Promise<unknown> = Promise.resolve();
  let isRemoving = false;
  const listeners = new Set<() => void>();

  function dispatch(event: CartEvent) {
    const { state: next, effects } = stepCart(state, event);
    if (next === state && effects.length === 0) return;
    state = next;
    effects.forEach(run);
    listeners.forEach((listener) => listener());
  }

  function run(effect: CartEffect) {
    if (effect.type === 'storeToken') {
      storeToken(effect.token, effect.replaces);
      return;
    }
    if (effect.type === 'bringAlong') {
      inTurn(() => sendCartChange('add', effect.skus)).catch(() => dispatch({ type: 'refreshed' }));
      return;
    }
    newestAnswer = ask(effect.request, effect.facts);
    // Not everybody waits for it, and the record tells of a failure.
    newestAnswer.catch(() => {});
  }

  /** Settles with the bag as it is known in the end, should a newer question overtake this one. */
  async function ask(request: number, facts: CartFacts): Promise<CartFragment | undefined> {
    try {
      const cart = await readCart(facts);
      dispatch({ type: 'answered', request, cart });
      if (request === state.newest) return cart;
    } catch (error) {
      dispatch({ type: 'failed', request, error });
      if (request === state.newest) throw error;
    }
    return newestAnswer;
  }

  /** Changes go out one after the other, so that the last answer knows of all of them. */
  function inTurn<Answer>(send: () => Promise<Answer>) {
    const answer = lastChange.then(send);
    lastChange = answer.catch(() => {});
    return answer;
  }

  /** Gives the changed bag. Fails with what the shop refused it for, or when nothing has happened. */
  async function change(kind: 'remove' | 'add', sku: string) {
    try {
      return await inTurn(() => sendCartChange(kind, [sku]));
    } catch (error) {
      const cart = isOutcomeUnknown(error) ? await findOut(kind, sku) : undefined;
      if (cart) return cart;
      throw error;
    }
  }

  async function changeItem(
    kind: 'remove' | 'add',
    item: ProductWithSizeFragment,
    onError?: CartChangeFailed,
  ) {
    dispatch({ type: 'changeBegun' });
    try {
      return await change(kind, item.size.sku);
    } catch (error) {
      return onError?.(item, error);
    } finally {
      dispatch({ type: 'changeEnded' });
    }
  }

  /** Whether a change whose answer was lost has happened: the bag tells, and then it is given. */
  async function findOut(kind: 'remove' | 'add', sku: string) {
    const before = countPieces(state.cart, sku);
    dispatch({ type: 'refreshed' });
    const cart = await newestAnswer.catch(() => undefined);
    const difference = countPieces(cart, sku) - before;
    return cart && difference === (kind === 'add' ? 1 : -1) ? cart : undefined;
  }

  async function sendCartChange(kind: 'remove' | 'add', skus: string[]) {
    const { token, facts } = state;
    if (!token || !facts) return undefined;
    // Told for whom the bag is, as in every question for it: else its prices would be another's.
    const { languageCode, country: countryCode, customerId } = facts;
    const place = { languageCode, countryCode, customerId, shippingTotal: 0 };
    const variables = { ...place, token, skus };
    const client = commerceClient();
    const cart = await sendChange({
      send: async () =>
        kind === 'remove'
          ? (await client.mutate({ mutation: DeleteItemsFromCartDocument, variables, fetchPolicy }))
              .data?.deleteItemsFromCartV2
          : (await client.mutate({ mutation: AddItemsToCartDocument, variables, fetchPolicy })).data
              ?.addItemsToCartV2,
    });
    dispatch({ type: 'changed', cart });
    return cart ?? undefined;
  }

  async function sendMove(target: 'wishlist' | 'bag', skus: string[]) {
    const { token, facts } = state;
    if (!token || !facts?.customerId) return false;
    const { customerId, languageCode, country: countryCode } = facts;
    const variables = { customerId, languageCode, countryCode, skus, cartToken: token };
    const mutation =
      target === 'wishlist'
        ? MoveItemsFromCartToWishListDocument
        : MoveItemsFromWishListToCartDocument;
    const [first = ''] = skus;
    try {
      await sendChange({
        send: () => commerceClient().mutate({ mutation, variables, fetchPolicy }),
      });
    } catch (error) {
      // All of them move, or none.
      if (await findOut(target === 'wishlist' ? 'remove' : 'add', first)) return true;
      throw error;
    }
    // The answer tells of the wishlist alone.
    dispatch({ type: 'refreshed' });
    await newestAnswer.catch(() => {});
    return true;
  }

  return {
    record: () => state,

    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },

    tellFacts: (facts: CartFacts) => dispatch({ type: 'factsTold', facts }),

    refetch() {
      dispatch({ type: 'refreshed' });
      return newestAnswer;
    },

    /** After an order: the next bag is another one. */
    reset: () => dispatch({ type: 'left' }),

    setSanitizedItems: (items: readonly string[] | undefined) =>
      dispatch({ type: 'sanitized', items }),
    resetSanitizedItems: () => dispatch({ type: 'sanitized', items: undefined }),

    /** Gives the changed bag, which may lack the size all the same. Fails with the shop's refusal. */
    addToCart: (sku: string) => change('add', sku),

    /** Gives the changed bag, or nothing when it could not be changed. */
    async deleteItemsFromCart(item: ProductWithSizeFragment, onError?: CartChangeFailed) {
      // The bag may hold a size twice; a second press must not take the other one.
      if (isRemoving || !state.token) return undefined;
      isRemoving = true;
      try {
        return await changeItem('remove', item, onError);
      } finally {
        isRemoving = false;
      }
    },

    async undoDeleteItemsFromCart(item: ProductWithSizeFragment, onError?: CartChangeFailed) {
      return state.token ? changeItem('add', item, onError) : undefined;
    },

    /**
     * Moves sizes between the bag and the customer's wishlist, and reads the bag anew. Tells whether that
     * was possible: a guest has no wishlist. Fails with the shop's refusal.
     */
    moveItems: (target: 'wishlist' | 'bag', skus: string[]) => inTurn(() => sendMove(target, skus)),
  };
}
