import { createMachine } from '../../../base/machine';
import type { CartFragment, ProductWithSizeFragment } from '../../../data/commerce/generated';
import { sendChange } from '../../../session/sendChange';
import { isCartForgotten } from '../isCartForgotten';
import { noCart, stepCart, type CartEffect, type CartFacts } from './cartMachine';
import { changeCart, movePieces, readCart } from './cartRequests';

type CartChangeFailed = (item: ProductWithSizeFragment, error: unknown) => void;

type Kind = 'add' | 'remove' | 'move to the bag' | 'move to the wishlist';

const countPieces = (cart: CartFragment | undefined, skus: readonly string[]) =>
  cart?.items.filter((item) => item && skus.includes(item.size.sku)).length ?? 0;

/** The one owner of the bag and of the token that names it: whoever reads or changes it goes through here. */
export function createCartHolder(storeToken: (token: string | null, replaces?: string) => void) {
  const { state, dispatch, subscribe } = createMachine(noCart, stepCart, run);
  let newestAnswer: Promise<CartFragment | undefined> = Promise.resolve(undefined);
  let lastChange: Promise<unknown> = Promise.resolve();
  /** Sizes on their way out of the bag. */
  const leaving = new Set<string>();

  function run(effect: CartEffect): void {
    if (effect.type === 'storeToken') {
      storeToken(effect.token, effect.replaces);
      return;
    }
    if (effect.type === 'bringAlong') {
      change('add', effect.skus).catch(() => dispatch({ type: 'refreshed' }));
      return;
    }
    newestAnswer = ask(effect.request, effect.facts);
    // Not everybody waits for it, and the state holds the failure.
    newestAnswer.catch(() => {});
  }

  /** Settles with the bag as it is known in the end, should a newer question overtake this one. */
  async function ask(request: number, facts: CartFacts): Promise<CartFragment | undefined> {
    try {
      const cart = await readCart(facts);
      dispatch({ type: 'answered', request, cart });
      if (request === state().newest) return cart;
    } catch (error) {
      dispatch({ type: 'failed', request, error });
      if (request === state().newest) throw error;
    }
    return newestAnswer;
  }

  /** Changes go out one after the other, so that the last answer knows of all of them. */
  function inTurn<Answer>(send: () => Promise<Answer>) {
    const answer = lastChange.then(send);
    lastChange = answer.catch(() => {});
    return answer;
  }

  /**
   * Sends a change. When its answer doesn't come, the bag shows whether it was made: it has gained
   * or lost the pieces since, or it hasn't.
   */
  function sendPieces<Answer>(
    kind: Kind,
    skus: string[],
    send: (facts: CartFacts) => Promise<Answer | null | undefined>,
    toAnswer: (cart: CartFragment) => Answer,
  ): Promise<Answer | undefined> {
    const { token, facts } = state();
    if (!token || !facts) return Promise.resolve(undefined);
    const isLeaving = kind === 'remove' || kind === 'move to the wishlist';
    let before = countPieces(state().cart, skus);
    return sendChange({
      // Whoever takes a piece out has the bag in sight: with fewer pieces there, it is another change.
      name: `${kind} ${skus.join()}${isLeaving ? ` of ${before}` : ''}`,
      send: () => {
        before = countPieces(state().cart, skus);
        return send({ ...facts, token });
      },
      lookUp: async () => {
        // A customer who has left took the bag along.
        if (facts.customerId && facts.customerId !== state().facts?.customerId) return undefined;
        dispatch({ type: 'refreshed' });
        const cart = await newestAnswer;
        const gained = countPieces(cart, skus) - before;
        return cart && (isLeaving ? gained < 0 : gained > 0) ? toAnswer(cart) : undefined;
      },
    });
  }

  /** Gives the changed bag. A failure means that nothing has happened, as far as anybody knows. */
  const change = (kind: 'add' | 'remove', skus: string[]) =>
    inTurn(() =>
      sendPieces(
        kind,
        skus,
        async (facts) => {
          const cart = await changeCart(kind, facts, skus);
          if (cart) dispatch({ type: 'changed', cart });
          return cart;
        },
        (cart) => cart,
      ),
    );

  async function move(target: 'wishlist' | 'bag', skus: string[]) {
    // A guest has no wishlist.
    if (!state().facts?.customerId) return false;
    const hasMoved = await sendPieces(
      `move to the ${target}`,
      skus,
      async (facts) => {
        if (!(await movePieces(target, facts, skus))) return undefined;
        // The answer holds the wishlist alone.
        dispatch({ type: 'refreshed' });
        await newestAnswer.catch(() => {});
        return true;
      },
      () => true,
    );
    return hasMoved ?? false;
  }

  /** The shop may have forgotten the bag. It is read anew then, and the one in its place is changed. */
  async function inKnownBag<Answer>(send: () => Promise<Answer>) {
    try {
      return await send();
    } catch (error) {
      if (!isCartForgotten(error)) throw error;
      dispatch({ type: 'refreshed' });
      await newestAnswer;
      return send();
    }
  }

  /** The bag may hold a size twice; a second press must not take the other one. */
  async function takeOut<Answer>(sku: string, send: () => Promise<Answer>) {
    if (leaving.has(sku)) return undefined;
    leaving.add(sku);
    return send().finally(() => leaving.delete(sku));
  }

  async function changeItem(
    kind: 'remove' | 'add',
    item: ProductWithSizeFragment,
    onError?: CartChangeFailed,
  ) {
    dispatch({ type: 'changeBegun' });
    try {
      return await inKnownBag(() => change(kind, [item.size.sku]));
    } catch (error) {
      return onError?.(item, error);
    } finally {
      dispatch({ type: 'changeEnded' });
    }
  }

  return {
    state,
    subscribe,

    setFacts: (facts: CartFacts) => dispatch({ type: 'factsChanged', facts }),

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
    addToCart: (sku: string) => change('add', [sku]),

    /** Gives the changed bag, or nothing when it could not be changed. */
    deleteItemsFromCart: (item: ProductWithSizeFragment, onError?: CartChangeFailed) =>
      takeOut(item.size.sku, () => changeItem('remove', item, onError)),

    undoDeleteItemsFromCart: (item: ProductWithSizeFragment, onError?: CartChangeFailed) =>
      changeItem('add', item, onError),

    /**
     * Moves sizes between the bag and the customer's wishlist, and reads the bag anew. Gives whether that
     * was possible: a guest has no wishlist. Fails with the shop's refusal.
     */
    async moveItems(target: 'wishlist' | 'bag', skus: string[]) {
      const send = () => inKnownBag(() => inTurn(() => move(target, skus)));
      return (await (target === 'bag' ? send() : takeOut(skus.join(), send))) ?? false;
    },
  };
}
