/*
 * Tests what the app does when it can't tell whether the shop has carried out a change of the bag
 * or wishlist. Each test renders the hooks inside `TestBag`, prepares the shop's next answer to a
 * named operation with `answerNext`, presses, and then compares the app's state with what the shop
 * holds. In the prepared answers, `done: true` stands for a change that the shop makes although
 * its response doesn't arrive properly. Most expectations build on `openBag`, which leaves two
 * coats in the bag and one hat on the wishlist.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';

import { createSessionToken } from '../../../local/commerce/sessionToken';
import type { NextAnswer } from '../../../local/control/answers';
import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop, storeLogin } from '../../../local/testShop';
import { ELocalStorageKey } from '../../base/storage/storageKeys';
import { persistStoredKey } from '../../base/storage/storedState';
import { keyValueStore } from '../../platform/keyValueStore';
import { useCustomer } from '../../state/customer';
import { useAddToWishlist } from '../product/useAddItemsToWishlist';
import { EWishlistAction, useDeleteFromWishlist } from '../wishlist/deleteFromWishlist';
import { useCart } from './cart';
import { TestBag } from './testBag';

const shop = openTestShop();

const [coat = '', hat = ''] = listSellableSkus();
const theo = { id: 1002, email: 'theo@korvel.example' };
/**
 * Made on demand, so that the token gets the time of the login and not the time when the module
 * was loaded.
 */
const createTokenOfTheo = () => createSessionToken(theo.id, theo.email, Date.now()).token;

async function openApp() {
  const { result } = renderHook(
    () => ({
      ...useCustomer(),
      ...useCart(),
      deleteFromWishlist: useDeleteFromWishlist(),
      addWish: useAddToWishlist(),
    }),
    { wrapper: TestBag },
  );
  // The presses compare against a known bag, so no test may start before it has loaded. The case
  // of an unknown bag has its own test below, which renders without this helper.
  await waitFor(() => expect(result.current?.cart).toBeDefined());
  return result;
}

/** Theo has two identical coats in his bag, and a hat on his wishlist. */
async function openBag() {
  await storeLogin(theo.email);
  const result = await openApp();
  // One addition at a time, each awaited. That makes three `addItemsToCart` requests and three
  // pieces; the move of the hat then leaves 3 - 1 = 2 in the bag.
  for (const sku of [coat, coat, hat]) await act(() => result.current.addToCart(sku));
  await act(() => result.current.moveItems('wishlist', [hat]));
  expect(result.current.cartCount).toBe(2);
  return result;
}

type Bag = Awaited<ReturnType<typeof openBag>>['current'];

/**
 * Takes the current bag as an argument because every render replaces `result.current`; a piece
 * taken from an older render could be gone already.
 */
const firstPiece = ({ cart }: Bag) => {
  const [piece] = cart?.items ?? [];
  if (!piece) throw new Error('The bag is empty');
  return piece;
};

type Change = {
  operation: string;
  /**
   * The key of the result in the response's data, set where it differs from the operation's name.
   * If missing, the operation's name is used.
   */
  field?: string;
  /** Rejects if the app says that the change has failed. */
  press: (bag: Bag) => Promise<unknown>;
  /** How many pieces the shop has in the bag and on the wishlist afterwards. */
  pieces: number;
  wishes: number;
};

const changes: [string, Change][] = [
  [
    'an addition to the bag',
    {
      ...{ operation: 'addItemsToCart', field: 'addItemsToCartV2', pieces: 3, wishes: 1 },
      press: (bag) => bag.addToCart(coat),
    },
  ],
  [
    'a removal from the bag',
    {
      ...{ operation: 'deleteItemsFromCart', field: 'deleteItemsFromCartV2', pieces: 1, wishes: 1 },
      press: (bag) => bag.deleteItemsFromCart(firstPiece(bag)),
    },
  ],
  [
    'the undo of a removal',
    {
      ...{ operation: 'addItemsToCart', field: 'addItemsToCartV2', pieces: 3, wishes: 1 },
      // The piece handed to the undo is still in the bag here, so the undo shows up as one more
      // piece: 2 + 1 = 3.
      press: (bag) => bag.undoDeleteItemsFromCart(firstPiece(bag)),
    },
  ],
  [
    'a move to the wishlist',
    {
      ...{ operation: 'moveItemsFromCartToWishList', pieces: 1, wishes: 2 },
      press: (bag) => bag.moveItems('wishlist', [coat]),
    },
  ],
  [
    'a move to the bag',
    {
      ...{ operation: 'moveItemsFromWishListToCart', pieces: 3, wishes: 0 },
      press: (bag) => bag.moveItems('bag', [hat]),
    },
  ],
  [
    'an addition to the wishlist',
    {
      ...{ operation: 'AddToWishlist', field: 'addItemsToWishList', pieces: 2, wishes: 2 },
      press: (bag) => bag.addWish(coat, theo.id),
    },
  ],
  [
    'a removal from the wishlist',
    {
      ...{ operation: 'deleteItemsFromWishList', pieces: 2, wishes: 0 },
      press: (bag) => bag.deleteFromWishlist(EWishlistAction.REMOVE, [hat]),
    },
  ],
];

describe.each(changes)('%s', (_, { operation, field = operation, press, pieces, wishes }) => {
  // Three forms of an answer that doesn't tell the outcome: none at all, an error from a timeout,
  // and a response whose field is null.
  const losses: [string, Partial<NextAnswer>][] = [
    ['a lost response', { noAnswer: true }],
    ['a timeout', { refusal: { message: 'Timed out', errorType: 'Lambda:Unhandled' } }],
    ['an empty response', { data: { [field]: null } }],
  ];

  test.each(losses)(
    'after %s, the app checks whether the shop has made the change',
    async (__, loss) => {
      const bag = await openBag();
      // Opening the bag may already have sent this operation, three times for `addItemsToCart`, so
      // the requests are counted from here.
      const sent = (await shop.requests(operation)).length;
      // Turns a rejection into a value, so that the same helper serves the press that must fail
      // and the one that must succeed.
      const pressOnce = () => act(() => press(bag.current).catch(() => 'failed'));
      const held = async () => {
        const { bag: inBag, wishlist } = await shop.customer(theo.email);
        // Checked on each call, so the app's count has to match the shop's after the failed press
        // as well as after the successful one.
        expect(bag.current.cartCount).toBe(inBag.length);
        return { pieces: inBag.length, wishes: wishlist.length };
      };

      // Without `done`, the shop keeps its two pieces and one wish, and the app must report a
      // failure.
      await shop.answerNext({ operation, ...loss });
      expect(await pressOnce()).toBe('failed');
      expect(await held()).toEqual({ pieces: 2, wishes: 1 });

      // Now the change is made and only the answer is bad. The press must succeed, and the app
      // must show the new state.
      await shop.answerNext({ operation, ...loss, done: true });
      expect(await pressOnce()).not.toBe('failed');
      expect(await held()).toEqual({ pieces, wishes });
      // One request for each press: the app must find out what happened without sending the change
      // again.
      expect(await shop.requests(operation)).toHaveLength(sent + 2);
    },
  );
});

test('an addition succeeds even if the bag shows the piece before the response gets lost', async () => {
  const bag = await openBag();
  await shop.answerNext({
    ...{ operation: 'addItemsToCart', done: true, noAnswer: true, answerDelay: 500 },
  });
  // The order matters: the shop has the third piece, a refetch shows it to the app, and only then
  // does the delayed response get lost. A check that compared with the bag at that moment, and not
  // with the two pieces before the press, would find no difference and report a failure.
  await act(async () => {
    const added = bag.current.addToCart(coat);
    await waitFor(async () => expect((await shop.customer(theo.email)).bag).toHaveLength(3));
    await bag.current.refetch();
    expect((await added)?.items).toHaveLength(3);
  });
  // Three additions come from `openBag` and one from this test; a repeated request would make
  // five.
  expect(await shop.requests('addItemsToCart')).toHaveLength(4);
});

test('an addition with a lost response fails if the bag before it is not known', async () => {
  await openBag();
  // Unmounts the first app, so that the next render has to load the bag again, while the shop
  // keeps its two coats.
  cleanup();
  await shop.answerNext(
    { operation: 'GetCart', held: 'answer' },
    { operation: 'addItemsToCart', noAnswer: true },
  );
  const { result } = renderHook(useCart, { wrapper: TestBag });
  await waitFor(() => expect(result.current?.loadingCart).toBe(true));
  // The answer to `GetCart` is still held, so there is no earlier bag to compare with, and the
  // addition must be reported as failed.
  await act(() => expect(result.current.addToCart(coat)).rejects.toThrow());
  expect(result.current.cartCount).toBe(2);
  await shop.release();
});

test('of two equal additions, only the one that got lost fails', async () => {
  const bag = await openBag();
  // Only the first addition is held back; the second gets a normal answer. The bag goes from 2 to
  // 3 pieces through the second one, and the lost one must not take that hat for its own.
  await shop.answerNext({ operation: 'addItemsToCart', held: 'request', noAnswer: true });
  await act(async () => {
    const lost = bag.current.addToCart(hat).catch(() => 'failed');
    // The second addition is sent although the first one hangs.
    expect((await bag.current.addToCart(hat)).items).toHaveLength(3);
    await shop.release();
    expect(await lost).toBe('failed');
  });
  expect(bag.current.cartCount).toBe(3);
});

test('an addition that could not be checked is not repeated by the next press', async () => {
  const bag = await openBag();
  const add = () => act(() => bag.current.addToCart(hat).catch(() => 'failed'));
  // The shop adds the hat, but both the response and the fetch that would check it get lost, so
  // the first press has to end as failed.
  await shop.answerNext(
    { operation: 'addItemsToCart', done: true, noAnswer: true },
    { operation: 'GetCart', noAnswer: true },
  );
  expect(await add()).toBe('failed');
  // The connection is back, and the customer sees the piece before the next press.
  await act(() => bag.current.refetch());
  expect(bag.current.cartCount).toBe(3);
  // The press succeeds without a second hat: the count stays at 3 and doesn't become 4.
  expect(await add()).not.toBe('failed');
  expect(bag.current.cartCount).toBe(3);
});

test.each(['kept', 'changed'] as const)(
  'an addition that could not be checked is not repeated after a login, with the bag token %s',
  async (cartTokenAtLogin) => {
    await shop.set({ cartTokenAtLogin });
    // Drops what earlier tests have stored, so that the app opens without a login. The country is
    // then stored again, because the clearing removes it too.
    await keyValueStore.clear();
    await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
    const bag = await openApp();
    const add = () => act(() => bag.current.addToCart(hat).catch(() => 'failed'));
    await shop.answerNext(
      { operation: 'addItemsToCart', done: true, noAnswer: true },
      { operation: 'GetCart', noAnswer: true },
    );
    expect(await add()).toBe('failed');
    const login = { customerId: String(theo.id), email: theo.email, token: createTokenOfTheo() };
    act(() => bag.current.setLoginData(login));
    // The next press must come after the bag has passed to Theo, or it would test the bag from
    // before the login.
    await waitFor(() => expect(bag.current.cartCustomerId).toBe(theo.id));
    expect(await add()).not.toBe('failed');
    // Exactly one hat: the one from the unchecked addition has survived the login, and the second
    // press has added none.
    expect((await shop.customer(theo.email)).bag).toEqual([hat]);
  },
);

test('after a removal that could not be checked, the second of two equal pieces can be removed', async () => {
  const bag = await openBag();
  const remove = () =>
    act(() => bag.current.deleteItemsFromCart(firstPiece(bag.current)).catch(() => 'failed'));
  // The shop removes the first coat, which leaves 2 - 1 = 1, but the app can't confirm it. The
  // next press means the other coat, so it has to be sent and must leave 0, not count as a repeat
  // of the first.
  await shop.answerNext(
    { operation: 'deleteItemsFromCart', done: true, noAnswer: true },
    { operation: 'GetCart', noAnswer: true },
  );
  expect(await remove()).toBe('failed');
  await act(() => bag.current.refetch());
  expect(bag.current.cartCount).toBe(1);
  expect(await remove()).not.toBe('failed');
  expect(bag.current.cartCount).toBe(0);
});

test('if the shop no longer knows the bag, the app fetches a new one and repeats the change', async () => {
  const bag = await openBag();
  const piece = firstPiece(bag.current);
  const forget = { refusal: { message: 'Cart not found', errorType: 'NotFound' } };
  // The refusal applies to one request, so the repeated removal goes through and leaves one piece.
  // The undo below meets the same refusal and brings the count back to 2.
  await shop.answerNext({ operation: 'deleteItemsFromCart', ...forget });
  await act(() => bag.current.deleteItemsFromCart(piece));
  expect(bag.current.cartCount).toBe(1);
  await shop.answerNext({ operation: 'addItemsToCart', ...forget });
  await act(() => bag.current.undoDeleteItemsFromCart(piece));
  expect(bag.current.cartCount).toBe(2);
});

test.each(['items', 'token'])('a response without "%s" is ignored', async (member) => {
  const bag = await openBag();
  const { cart } = bag.current;
  // A copy of the loaded bag that lacks just one of its two required members.
  const half = { ...cart, [member]: null };
  await shop.answerNext({ operation: 'GetCart', data: { getCart: half } });
  await act(() => bag.current.refetch().catch(() => {}));
  // Compares by identity: the app must keep the very object it had, not merely an equal one.
  expect(bag.current.cart).toBe(cart);

  // The shop does add the coat, but the response can't be used. The count of 3 shows that the app
  // still learns of the new piece.
  await shop.answerNext({
    ...{ operation: 'addItemsToCart', done: true, data: { addItemsToCartV2: half } },
  });
  await act(() => bag.current.addToCart(coat));
  expect(bag.current.cartCount).toBe(3);
});
