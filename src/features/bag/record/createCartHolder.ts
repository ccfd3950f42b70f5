import { withTimeout } from '../../../base/withTimeout';
import { createMachine } from '../../../base/machine';
import type { CartFragment, ProductWithSizeFragment } from '../../../data/commerce/generated';
import { ignoreErrors } from '../../../platform/ignoreErrors';
import { sendChange } from '../../../session/sendChange';
import { captureInitiator, onCustomerChange } from '../../../state/initiator';
import { isCartNotFound, MissingCartError, UnavailableItemError } from '../cartFailures';
import { noCart, stepCart, type CartEffect, type CartFacts } from './cartMachine';
import { changeCart, movePieces, readCart } from './cartRequests';

type Kind = 'add' | 'remove' | 'move to the bag' | 'move to the wishlist';

/** Milliseconds for which a change waits for what came before it. */
const TIMEOUT = 3000;

const endOrTimeout = (before: Promise<unknown>) => ignoreErrors(() => withTimeout(before, TIMEOUT));

const expectPieces = (cart: CartFragment, skus: readonly string[]) => {
  if (!cart.items.some((item) => item && skus.includes(item.size.sku)))
    throw new UnavailableItemError();
};

/** The one owner of the bag and of the token that names it: whoever reads or changes it goes through here. */
export function createCartHolder(storeToken: (token: string | null, replaces?: string) => void) {
  const { state, dispatch, subscribe } = createMachine(noCart, stepCart, run);
  let newestAnswer: Promise<CartFragment | undefined> = Promise.resolve(undefined);
  let lastTurn = Promise.resolve();
  /** How many pieces of each size the answered changes have put into the bag, less those that they took. */
  const settled = new Map<string, number>();
  /** Sizes on their way out of the bag. */
  const leaving = new Set<string>();
  // The next customer waits for nobody's answer.
  onCustomerChange(() => {
    lastTurn = Promise.resolve();
    leaving.clear();
  });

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

  /**
   * Changes go out one after the other, so that the last answer knows of all of them. Behind one that hangs
   * they wait for a moment only. Nothing is sent for who has left meanwhile.
   */
  function inTurn<Answer>(send: () => Promise<Answer>) {
    const { isSameCustomer } = captureInitiator();
    const answer = lastTurn
      // Only a bag that was known before shows whether a lost change was made.
      .then(() => (state().cart ? undefined : endOrTimeout(newestAnswer)))
      .then(() => (isSameCustomer() ? send() : undefined));
    lastTurn = lastTurn.then(() => endOrTimeout(answer));
    return answer;
  }

  /**
   * How many pieces of these sizes no answer speaks for: a change whose answer got lost shows there. Nothing
   * is known of a bag that hasn't been read.
   */
  function countUnsettled(cart: CartFragment | undefined, skus: readonly string[]) {
    const pieces = cart?.items.filter((item) => item && skus.includes(item.size.sku));
    return pieces && skus.reduce((count, sku) => count - (settled.get(sku) ?? 0), pieces.length);
  }

  /**
   * Sends a change. When its answer doesn't come, the bag shows whether it was made: it has gained
   * or lost the pieces since, or it hasn't.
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
    let before = countUnsettled(state().cart, skus);
    const answer = await sendChange({
      // Whoever takes a piece out has the bag in sight: with fewer pieces there, it is another change.
      name: `${kind} ${skus.join()}${isLeaving ? ` of ${before}` : ''}`,
      send: () => {
        before = countUnsettled(state().cart, skus);
        return send({ ...facts, token });
      },
      lookUp: async () => {
        // A customer who has left took the bag along.
        if (facts.customerId && facts.customerId !== state().facts?.customerId) return undefined;
        dispatch({ type: 'refreshed' });
        const cart = await newestAnswer;
        const now = countUnsettled(cart, skus);
        if (!cart || now === undefined || before === undefined) return undefined;
        return (isLeaving ? now < before : now > before) ? toAnswer(cart) : undefined;
      },
    });
    for (const sku of skus) settled.set(sku, (settled.get(sku) ?? 0) + (isLeaving ? -1 : 1));
    return answer;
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
    const cart = await sendPieces<CartFragment | 'unread'>(
      `move to the ${target}`,
      skus,
      async (facts) => {
        if (!(await movePieces(target, facts, skus))) return undefined;
        // The answer holds the wishlist alone.
        dispatch({ type: 'refreshed' });
        return (await newestAnswer.catch(() => undefined)) ?? 'unread';
      },
      (read) => read,
    );
    if (target === 'bag' && typeof cart === 'object') expectPieces(cart, skus);
    return cart !== undefined;
  }

  /** The shop may have forgotten the bag. It is read anew then, and the one in its place is changed. */
  async function inKnownBag<Answer>(send: () => Promise<Answer>) {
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

  /** The bag may hold a size twice; a second press must not take the other one. */
  async function takeOut<Answer>(sku: string, send: () => Promise<Answer>) {
    if (leaving.has(sku)) return undefined;
    leaving.add(sku);
    return send().finally(() => leaving.delete(sku));
  }

  /** Gives the changed bag. Fails also when there is none, or when it lacks the size. */
  async function add(sku: string) {
    const cart = await change('add', [sku]);
    if (!cart) throw new MissingCartError();
    expectPieces(cart, [sku]);
    return cart;
  }

  async function inSight<Answer>(send: () => Promise<Answer>) {
    dispatch({ type: 'changeBegun' });
    return inKnownBag(send).finally(() => dispatch({ type: 'changeEnded' }));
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

    /** Fails with the shop's refusal, like the other changes. */
    addToCart: add,

    /** Gives the changed bag, or nothing for a piece that is leaving already. */
    deleteItemsFromCart: ({ size: { sku } }: ProductWithSizeFragment) =>
      takeOut(sku, () => inSight(() => change('remove', [sku]))),

    undoDeleteItemsFromCart: ({ size }: ProductWithSizeFragment) => inSight(() => add(size.sku)),

    /**
     * Moves sizes between the bag and the customer's wishlist, and reads the bag anew. Gives whether that
     * was possible: a guest has no wishlist.
     */
    async moveItems(target: 'wishlist' | 'bag', skus: string[]) {
      const send = () => inKnownBag(() => inTurn(() => move(target, skus)));
      return (await (target === 'bag' ? send() : takeOut(skus.join(), send))) ?? false;
    },
  };
}
