import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { createShop } from '../../../local/data/createShop';
import { openTestShop } from '../../../local/testShop';
import { settings } from '../../config/settings';
import { getClients } from '../../data/clients/getClients';
import { AddItemsToCartDocument } from '../../data/commerce/generated';
import { i18n } from '../../i18n/localeSetup';
import { keyValueStore } from '../../platform/keyValueStore';
import { nativeEvents } from '../../platform/nativeEvents';
import { ENativeEvent } from '../../session/nativeEventNames';
import { useCustomer } from '../../state/customer';
import { useStorage } from '../../state/storage';
import { ELocalStorageKey } from '../../state/storageKeys';
import { persistStoredKey } from '../../state/storedState';
import { TestHolders } from '../../state/testHolders';
import { DraftOrderProvider } from '../checkout/draftOrder';
import { useCartState } from './cart';
import { ShippingCountryProvider } from './shippingCountry';

const Holders = ({ children }: PropsWithChildren) => (
  <TestHolders>
    <DraftOrderProvider>
      <ShippingCountryProvider>{children}</ShippingCountryProvider>
    </DraftOrderProvider>
  </TestHolders>
);

let shop: Awaited<ReturnType<typeof openTestShop>>;

beforeAll(async () => {
  shop = await openTestShop();
  settings.appSyncApiUrl = shop.commerceUrl;
});
// Also after a failure: an open shop would keep the whole run from ending.
afterAll(() => shop.close());

async function openBag() {
  await keyValueStore.clear();
  await persistStoredKey(ELocalStorageKey.COUNTRY, 'ca');
  return renderHook(() => ({ ...useCartState(), ...useStorage(), ...useCustomer() }), {
    wrapper: Holders,
  });
}

test('a bag is kept until its customer has ordered or left, and never comes back', async () => {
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

test('a bag stays while the shop fails to say what is in it', async () => {
  const { result } = await openBag();
  await waitFor(() => {
    expect(result.current?.cartToken).toBeTruthy();
    expect(result.current.loadingCart).toBe(false);
  });
  const { cart } = result.current;
  expect(cart).toBeDefined();

  await shop.answerNext({ operation: 'GetCart', refusal: { message: 'Busy' } });
  // In another language the bag is asked for anew.
  act(() => i18n.changeLanguage('fr'));
  await waitFor(() => expect(result.current.error).toBeDefined());
  expect(result.current.cart).toBe(cart);
});

/** A size that the shop can sell twice. */
const sku = createShop()
  .products.filter(({ isDisplayed, excludedCountries }) => isDisplayed && !excludedCountries.length)
  .flatMap(({ variants }) => variants)
  .find(({ stock }) => stock > 1)?.sku;

test('a removal and its undo happen once, however often and fast they are pressed', async () => {
  const { result } = await openBag();
  await waitFor(() => expect(result.current?.cart).toBeDefined());
  const added = await getClients().appSyncClient?.mutate({
    mutation: AddItemsToCartDocument,
    variables: {
      ...{ token: result.current.cartToken, skus: [sku ?? '', sku ?? ''] },
      ...{ languageCode: 'en', countryCode: 'ca', shippingTotal: 0 },
    },
  });
  act(() => result.current.setCart(added?.data?.addItemsToCartV2));
  expect(result.current.cartCount).toBe(2);
  const [piece] = result.current.cart?.items ?? [];
  if (!piece) throw new Error('The bag is empty');

  const remove = () => result.current.deleteItemsFromCart(piece);
  await act(() => Promise.all([remove(), remove()]));
  expect(result.current.cartCount).toBe(1);
  await act(() => result.current.undoDeleteItemsFromCart(piece));
  expect(result.current.cartCount).toBe(2);

  // The shop may have acted before the connection broke: the bag is read anew, nothing is sent again.
  await shop.answerNext({ operation: 'deleteItemsFromCart', noAnswer: true });
  const onError = jest.fn();
  const asked = (await shop.requests('GetCart')).length;
  await act(() => result.current.deleteItemsFromCart(piece, onError));
  expect(onError).toHaveBeenCalledWith(piece, expect.any(Error));
  await waitFor(() => expect(result.current.loadingCart).toBe(false));
  expect(await shop.requests('GetCart')).toHaveLength(asked + 1);
  expect(result.current.cartCount).toBe(2);
});
