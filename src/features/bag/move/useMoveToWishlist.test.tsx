/*
 * Runs the move to the wishlist against a test shop, with the bag, customer, toast and move hooks
 * mounted together under one set of providers. The tests start as a guest, read the login callback
 * from the mocked navigation and call it themselves, so they decide when the login and the bag's
 * answer arrive. Requests recorded by the shop then show whether a piece was moved, and how often.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { listSellableSkus } from '../../../../local/data/sellableSkus';
import { openTestShop } from '../../../../local/testShop';
import type { LoginData } from '../../../base/storage/credentials';
import { getClients } from '../../../data/clients/getClients';
import { LoginDocument } from '../../../data/commerce/generated';
import { i18n } from '../../../i18n/localeSetup';
import type { LoginRegisterRouteParams } from '../../../navigation/routeParams';
import { useCustomer } from '../../../state/customer';
import { TestNavigation } from '../../../state/testNavigation';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useCart } from '../cart';
import { TestBag } from '../testBag';
import { useMoveToWishlist } from './useMoveToWishlist';

/**
 * The typed parameters let the tests take onLoginRegisterSuccess out of the last call and play the
 * part of the login screen.
 */
const navigate = jest.fn<void, [route: string, params: LoginRegisterRouteParams]>();
/**
 * Focus decides where an error toast appears, so the first test switches this to false near its
 * end.
 */
const isFocused = jest.fn(() => true);
const navigation = { navigate, isFocused };

const Bag = ({ children }: PropsWithChildren) => (
  <TestBag>
    <TestNavigation navigation={navigation}>{children}</TestNavigation>
  </TestBag>
);

const shop = openTestShop();

const [sku = ''] = listSellableSkus();

/** A guest's bag with one piece in it. */
async function fillBag() {
  // All hooks are called in one render, so they share the same state: a login through useCustomer
  // is seen by useCart and useMoveToWishlist.
  const { result } = renderHook(
    () => ({
      ...useCart(),
      ...useMoveToWishlist(),
      ...useCustomer(),
      toasts: useNotification().notifications[NotificationsKey.CART] ?? [],
      toastsElsewhere: useNotification().notifications[NotificationsKey.GLOBAL] ?? [],
    }),
    { wrapper: Bag },
  );
  // The first bag has to arrive before a piece is added to it.
  await waitFor(() => expect(result.current?.cart).toBeDefined());
  await act(() => result.current.addToCart(sku));
  const [piece] = result.current.cart?.items ?? [];
  if (!piece) throw new Error('The bag is empty');
  return { result, piece };
}

/**
 * Counts what reached the shop, which shows a duplicate move that the state of the bag would hide.
 */
const moves = () => shop.requests('moveItemsFromCartToWishList');

/**
 * Gets real login data from the test shop without touching the app's state. Each test passes the
 * result to setLoginData when it wants the login to take effect.
 */
async function askForLogin(email: string, password: string): Promise<LoginData> {
  const answer = await getClients().appSyncClient?.mutate({
    mutation: LoginDocument,
    variables: { email, password },
  });
  const { customerId, token } = answer?.data?.doLogin ?? {};
  return { email, customerId: String(customerId), token: token ?? '' };
}

test('after a login, a piece is moved once, when the bag of the customer has been fetched', async () => {
  const { result, piece } = await fillBag();

  // Two presses, but the customer logs in only after the second one.
  act(() => void result.current.handleMoveItemToWishlist(piece));
  // Both presses open the login, but only the callback of the last one is used below.
  act(() => void result.current.handleMoveItemToWishlist(piece));
  const [, params] = navigate.mock.lastCall ?? [];
  expect(params).toMatchObject({ referringScreen: 'CART' });
  // Without a customer, a press leads to the login and sends no mutation.
  expect(await moves()).toHaveLength(0);

  const loginData = await askForLogin('mina@korvel.example', 'Mina-2026');
  await act(async () => {
    params?.onLoginRegisterSuccess?.(loginData);
    result.current.setLoginData(loginData);
  });
  // The piece must be moved even though the login doesn't change the bag's token.
  await waitFor(() => expect(result.current.toasts).toHaveLength(1));
  expect(result.current.cartCount).toBe(0);
  // The effect in useMoveToWishlist can run more than once for the same waiting piece, so the
  // number of requests matters here, not just the empty bag.
  expect(await moves()).toHaveLength(1);

  const [toast] = result.current.toasts;
  // Two quick presses on the undo toast must send one request back to the bag.
  await act(async () => {
    toast?.onPress?.();
    toast?.onPress?.();
  });
  expect(result.current.toasts).toHaveLength(0);
  await waitFor(() => expect(result.current.cartCount).toBe(1));
  expect(await shop.requests('moveItemsFromWishListToCart')).toHaveLength(1);

  // On another screen, the toast begins with the button's text, but without the line break of the French one.
  await act(() => i18n.changeLanguage('fr'));
  // From here on the bag counts as off screen, so the error is expected among the global toasts
  // instead of the bag's own.
  isFocused.mockReturnValue(false);
  await shop.answerNext({
    operation: 'moveItemsFromCartToWishList',
    refusal: { message: 'No', errorType: 'BadRequest' },
  });
  act(() => void result.current.handleMoveItemToWishlist(piece));
  await waitFor(() =>
    expect(result.current.toastsElsewhere).toMatchObject([
      { message: expect.stringMatching(/^Déplacer vers les favoris, .+ - .+\u00a0: /) },
    ]),
  );
});

test("a piece that waits for one customer's bag is not moved for the next customer", async () => {
  const { result, piece } = await fillBag();
  act(() => void result.current.handleMoveItemToWishlist(piece));
  const [, params] = navigate.mock.lastCall ?? [];
  const mina = await askForLogin('mina@korvel.example', 'Mina-2026');
  const theo = await askForLogin('theo@korvel.example', 'Theo-2026');

  // Holding the answer keeps the first customer's piece waiting, because her own bag has not
  // arrived when she logs out.
  await shop.answerNext({ operation: 'GetCart', held: 'answer' });
  await act(async () => result.current.setLoginData(mina));
  await act(async () => params?.onLoginRegisterSuccess?.(mina));
  await act(() => result.current.handleLogout());
  await act(async () => result.current.setLoginData(theo));
  // Once the bag belongs to the second customer, the waiting piece would be moved if only the
  // bag's owner were checked.
  await waitFor(() => expect(result.current.cartCustomerId).toBe(Number(theo.customerId)));
  // Mutations are sent in order, so a wrong move would be sent before this addition.
  await act(() => result.current.addToCart(sku));
  expect(await moves()).toHaveLength(0);
});
