import { createMachine } from '../../../base/machine';
import { withTimeout } from '../../../base/withTimeout';
import type { CartFragment, ProductWithSizeFragment } from '../../../data/commerce/generated';
import { ignoreErrors } from '../../../platform/ignoreErrors';
import { sendChange } from '../../../session/sendChange';
import { captureInitiator, onCustomerChange } from '../../../state/initiator';
import { isCartNotFound, MissingCartError, UnavailableItemError } from '../cartFailures';
import { changeCart, movePieces, readCart } from '../cartRequests';
import { noCart, stepCart, type CartEffect, type CartFacts } from './cartMachine';

type Kind = 'add' | 'remove' | 'move to the bag' | 'move to the wishlist';

/** How long a mutation waits for the requests before it, in milliseconds. */
const TIMEOUT = 3000;

const endOrTimeout = (before: Promise<unknown>) => ignoreErrors(() => withTimeout(before, TIMEOUT));

const expectPieces = (cart: CartFragment, skus: readonly string[]) => {
  if (!cart.items.some((item) => item && skus.includes(item.size.sku)))
    throw new UnavailableItemError();
};

/** Owns the bag and its token. Everything that reads or changes the bag uses this object. */
export function createCartHolder(storeToken: (token: string | null, replaces?: string) => void) {
  const { state, dispatch, subscribe } = createMachine(noCart, stepCart, run);
  let newestAnswer: Promise<CartFragment | undefined> = Promise.resolve(undefined);
  let lastTurn = Promise.resolve();
  /** For each sku: pieces added minus pieces removed, by mutations that are known to have worked. */
  const confirmedCounts = new Map<string, number>();
  /** The skus that are being removed from the bag. */
  const leaving = new Set<string>();
  // A new customer's mutations don't wait for those of the previous customer.
  onCustomerChange(() => {
    lastTurn = Promise.resolve();
    leaving.clear();
  });

  function run(effect: CartEffect): void {
    if (effect.type === 'storeToken') {
      storeToken(effect.token, effect.replaces);
      return;
    }
    if (effect.type === 'addToRealBag') {
      change('add', effect.skus).catch(() => dispatch({ type: 'refreshed' }));
      return;
    }
    newestAnswer = ask(effect.request, effect.facts);
    // Prevents an unhandled rejection; the state has the error.
    newestAnswer.catch(() => {});
  }

  /** Fetches the bag. If a newer request is sent meanwhile, returns the result of the newer one. */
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

  /**
   * Sends mutations one after the other, so that the last response contains all changes. If the customer
   * changes, mutations that are still waiting aren't sent.
   */
  function inTurn<Answer>(send: () => Promise<Answer>) {
    const { isSameCustomer } = captureInitiator();
    const answer = lastTurn
      // Waits for the bag, because `sendPieces` compares the bag before and after the mutation.
      .then(() => (state().cart ? undefined : endOrTimeout(newestAnswer)))
      .then(() => (isSameCustomer() ? send() : undefined));
    lastTurn = lastTurn.then(() => endOrTimeout(answer));
    return answer;
  }

  /**
   * The number of these pieces in the bag, minus their `confirmedCounts`. If it changes, a mutation whose
   * response was lost has worked.
   */
  function countUnconfirmed(cart: CartFragment | undefined, skus: readonly string[]) {
    const pieces = cart?.items.filter((item) => item && skus.includes(item.size.sku));
    return (
      pieces && skus.reduce((count, sku) => count - (confirmedCounts.get(sku) ?? 0), pieces.length)
    );
  }

  /**
   * Sends a mutation. If its response gets lost, the bag is fetched to see whether the mutation has worked.
   */
  async function sendPieces<Answer>(
    kind: Kind,
    skus: string[],
    send: (facts: CartFacts) => Promise<Answer | null | undefined>,
    toAnswer: (cart: CartFragment) => Answer,
  ): Promise<Answer | undefined> {
    const { token, facts } = state();
    if (!token || !facts) return undefined;
    const isLeaving = kind === 'remove' || kind === 'move to the wishlist';
    let before = countUnconfirmed(state().cart, skus);
    const answer = await sendChange({
      // The count tells the removal of a second, identical piece from a retry of the first removal.
      name: `${kind} ${skus.join()}${isLeaving ? ` of ${before}` : ''}`,
      send: () => {
        before = countUnconfirmed(state().cart, skus);
        return send({ ...facts, token });
      },
      lookUp: async () => {
        // The customer has logged out since, so their bag can't be checked any more.
        if (facts.customerId && facts.customerId !== state().facts?.customerId) return undefined;
        dispatch({ type: 'refreshed' });
        const cart = await newestAnswer;
        const now = countUnconfirmed(cart, skus);
        if (!cart || now === undefined || before === undefined) return undefined;
        return (isLeaving ? now < before : now > before) ? toAnswer(cart) : undefined;
      },
    });
    for (const sku of skus)
      confirmedCounts.set(sku, (confirmedCounts.get(sku) ?? 0) + (isLeaving ? -1 : 1));
    return answer;
  }

  /**
   * Returns the changed bag. Rejects if the mutation has failed, or if the app can't find out whether it
   * worked.
   */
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
    const cart = await sendPieces<CartFragment | 'unread'>(
      `move to the ${target}`,
      skus,
      async (facts) => {
        if (!(await movePieces(target, facts, skus))) return undefined;
        // The response contains only the wishlist, so the bag is fetched.
        dispatch({ type: 'refreshed' });
        return (await newestAnswer.catch(() => undefined)) ?? 'unread';
      },
      (read) => read,
    );
    if (target === 'bag' && typeof cart === 'object') expectPieces(cart, skus);
    return cart !== undefined;
  }

  /** If the shop no longer knows the bag, fetches a new one and sends the mutation again. */
  async function retryWithNewBag<Answer>(send: () => Promise<Answer>) {
    const { isSameCustomer } = captureInitiator();
    try {
      return await send();
    } catch (error) {
      if (!isCartNotFound(error)) throw error;
      dispatch({ type: 'refreshed' });
      await newestAnswer;
      if (!isSameCustomer()) throw error;
      return send();
    }
  }

  /**
   * Ignores a second press while a piece is being removed. If the bag has two equal pieces, the second press
   * would remove the other one, too.
   */
  async function ignoreWhileRemoving<Answer>(sku: string, send: () => Promise<Answer>) {
    if (leaving.has(sku)) return undefined;
    leaving.add(sku);
    return send().finally(() => leaving.delete(sku));
  }

  /**
   * Adds a piece and returns the changed bag. Also rejects if there is no bag, or if the piece isn't in the
   * bag afterwards.
   */
  async function add(sku: string) {
    const cart = await change('add', [sku]);
    if (!cart) throw new MissingCartError();
    expectPieces(cart, [sku]);
    return cart;
  }

  async function withLoadingState<Answer>(send: () => Promise<Answer>) {
    dispatch({ type: 'changeStarted' });
    return retryWithNewBag(send).finally(() => dispatch({ type: 'changeEnded' }));
  }

  return {
    state,
    subscribe,

    setFacts: (facts: CartFacts) => dispatch({ type: 'factsChanged', facts }),

    refetch() {
      dispatch({ type: 'refreshed' });
      return newestAnswer;
    },

    /** Call this after an order: it begins a new bag. */
    reset: () => dispatch({ type: 'ordered' }),

    setSanitizedItems: (items: readonly string[] | undefined) =>
      dispatch({ type: 'sanitized', items }),
    resetSanitizedItems: () => dispatch({ type: 'sanitized', items: undefined }),

    /** Rejects with the shop's error, like the other mutations. */
    addToCart: add,

    /** Returns the changed bag, or undefined if the piece is already being removed. */
    deleteItemsFromCart: ({ size: { sku } }: ProductWithSizeFragment) =>
      ignoreWhileRemoving(sku, () => withLoadingState(() => change('remove', [sku]))),

    undoDeleteItemsFromCart: ({ size }: ProductWithSizeFragment) =>
      withLoadingState(() => add(size.sku)),

    /**
     * Moves pieces between the bag and the wishlist, and fetches the bag again. Returns false if nothing was
     * moved, such as for a guest, who has no wishlist.
     */
    async moveItems(target: 'wishlist' | 'bag', skus: string[]) {
      const send = () => retryWithNewBag(() => inTurn(() => move(target, skus)));
      return (await (target === 'bag' ? send() : ignoreWhileRemoving(skus.join(), send))) ?? false;
    },
  };
}
