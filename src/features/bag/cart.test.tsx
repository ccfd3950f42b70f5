import { act, renderHook, waitFor } from '@testing-library/react-native';

import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { ENativeEvent } from '../../base/nativeEventNames';
import { getClients } from '../../data/clients/getClients';
import { GetCartDocument, LoginDocument } from '../../data/commerce/generated';
import { i18n } from '../../i18n/localeSetup';
import { nativeEvents } from '../../platform/nativeEvents';
import { useCustomer } from '../../state/customer';
import { useStorage } from '../../state/storage';
import { TestCheckout } from '../checkout/testCheckout';
import { useCartState } from './cart';

const shop = openTestShop();

async function openBag() {
  return renderHook(() => ({ ...useCartState(), ...useStorage(), ...useCustomer() }), {
    wrapper: TestCheckout,
  });
}

test('the app gets a new bag after an order and after a logout', async () => {
  const { result } = await openBag();

  const bags: (string | undefined)[] = [''];
  const expectAnotherBag = async () => {
    await waitFor(() => expect(bags).not.toContain(result.current?.cart?.token ?? ''));
    const token = result.current.cart?.token;
    await waitFor(() => expect(result.current.cartToken).toBe(token));
    bags.push(token);
  };
  await expectAnotherBag();
  await act(async () => nativeEvents.emit(ENativeEvent.REFRESH_CART));
  await expectAnotherBag();
  await act(() => result.current.handleLogout());
  await expectAnotherBag();
});

test('if the bag cannot be fetched again, the app keeps the last one', async () => {
  const { result } = await openBag();
  await waitFor(() => {
    expect(result.current?.cartToken).toBeTruthy();
    expect(result.current.loadingCart).toBe(false);
  });
  const { cart } = result.current;
  expect(cart).toBeDefined();

  await shop.answerNext({ operation: 'GetCart', refusal: { message: 'Busy' } });
  // A change of language fetches the bag again.
  act(() => i18n.changeLanguage('fr'));
  await waitFor(() => expect(result.current.error).toBeDefined());
  expect(result.current.cart).toBe(cart);
});

const [sku = ''] = listSellableSkus();

const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };

type Bag = Awaited<ReturnType<typeof openBag>>['result'];

/** Adds pieces to the bag as the product page does. */
async function add(result: Bag, ...skus: string[]) {
  await waitFor(() => expect(result.current?.cart).toBeDefined());
  await act(() => Promise.all(skus.map((each) => result.current.addToCart(each))));
}

test('two quick presses remove only one piece, and the removal can be undone', async () => {
  const { result } = await openBag();
  await add(result, sku, sku);
  expect(result.current.cartCount).toBe(2);
  const [piece] = result.current.cart?.items ?? [];
  if (!piece) throw new Error('The bag is empty');

  const remove = () => result.current.deleteItemsFromCart(piece);
  await act(() => Promise.all([remove(), remove()]));
  expect(result.current.cartCount).toBe(1);
  await act(() => result.current.undoDeleteItemsFromCart(piece));
  expect(result.current.cartCount).toBe(2);

  // If the response gets lost, the bag is fetched to see whether the piece was removed. Nothing is sent
  // again.
  await shop.answerNext({ operation: 'deleteItemsFromCart', noAnswer: true });
  const asked = (await shop.requests('GetCart')).length;
  await act(() => expect(result.current.deleteItemsFromCart(piece)).rejects.toThrow());
  await waitFor(() => expect(result.current.loadingCart).toBe(false));
  expect(await shop.requests('GetCart')).toHaveLength(asked + 1);
  expect(result.current.cartCount).toBe(2);

  await shop.answerNext({ operation: 'deleteItemsFromCart', done: true, noAnswer: true });
  await act(async () => expect(await result.current.deleteItemsFromCart(piece)).toBeDefined());
  expect(result.current.cartCount).toBe(1);
});

test('the bag survives a login with another token, and a session that expires during a move', async () => {
  const { result } = await openBag();
  await add(result, sku);
  const { cart, cartToken } = result.current;

  const login = await getClients().appSyncClient?.mutate({
    mutation: LoginDocument,
    variables: mina,
  });
  const { token = '' } = login?.data?.doLogin ?? {};
  // After a login, the shop may return the bag that the customer has filled on another phone.
  const other = await getClients().appSyncClient?.query({
    query: GetCartDocument,
    variables: { languageCode: 'en', country: 'CA', shippingTotal: 0 },
    fetchPolicy: 'no-cache',
  });
  const otherToken = other?.data?.getCart?.token;
  await shop.answerNext({
    operation: 'GetCart',
    delay: 100,
    data: { getCart: { ...cart, token: otherToken } },
  });
  act(() => {
    result.current.setUserCredentials(mina);
    result.current.setLoginData({ customerId: '1001', email: mina.email, token });
  });
  expect(result.current).toMatchObject({ cartToken, cartCount: 1 });
  await waitFor(() => expect(result.current).toMatchObject({ cartCustomerId: 1001 }));
  expect(result.current).toMatchObject({ cartToken: otherToken, cartCount: 1 });

  const refusal = { message: 'Session not found', errorType: 'Unauthorized' };
  await shop.answerNext({ operation: 'moveItemsFromCartToWishList', refusal });
  await act(async () => expect(await result.current.moveItems('wishlist', [sku])).toBe(true));
  expect(await shop.requests('moveItemsFromCartToWishList')).toHaveLength(2);
  expect(result.current.cartCount).toBe(0);

  // The response to an addition has the customer's own prices, so the bag isn't fetched again.
  await waitFor(() => expect(result.current.loadingCart).toBe(false));
  const asked = (await shop.requests('GetCart')).length;
  await act(() => result.current.addToCart(sku));
  expect(result.current.cartCount).toBe(1);
  expect(await shop.requests('GetCart')).toHaveLength(asked);

  await shop.answerNext({ operation: 'addItemsToCart', refusal });
  await act(() => result.current.addToCart(sku));
  expect(result.current.cartCount).toBe(2);
});
