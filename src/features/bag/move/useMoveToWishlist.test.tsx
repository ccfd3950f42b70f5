import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { listSellableSkus } from '../../../../local/data/sellableSkus';
import { openTestShop } from '../../../../local/testShop';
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

const navigate = jest.fn<void, [route: string, params: LoginRegisterRouteParams]>();
const isFocused = jest.fn(() => true);
const navigation = { navigate, isFocused };

const Bag = ({ children }: PropsWithChildren) => (
  <TestBag>
    <TestNavigation navigation={navigation}>{children}</TestNavigation>
  </TestBag>
);

const shop = openTestShop();

const [sku = ''] = listSellableSkus();

test('a piece that waits for a login is moved once, when the bag is the customer’s', async () => {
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
  await waitFor(() => expect(result.current?.cart).toBeDefined());
  await act(() => result.current.addToCart(sku));
  const [piece] = result.current.cart?.items ?? [];
  if (!piece) throw new Error('The bag is empty');
  const moves = () => shop.requests('moveItemsFromCartToWishList');

  // Given up: nobody hears of it again.
  act(() => void result.current.handleMoveItemToWishlist(piece));
  act(() => void result.current.handleMoveItemToWishlist(piece));
  const [, params] = navigate.mock.lastCall ?? [];
  expect(params).toMatchObject({ referringScreen: 'CART' });
  expect(await moves()).toHaveLength(0);

  const mina = { email: 'mina@korvel.example', password: 'Mina-2026' };
  const login = await getClients().appSyncClient?.mutate({
    mutation: LoginDocument,
    variables: mina,
  });
  const loginData = {
    ...{ email: mina.email, customerId: '1001' },
    token: login?.data?.doLogin?.token ?? '',
  };
  await act(async () => {
    params?.onLoginRegisterSuccess?.(loginData);
    result.current.setLoginData(loginData);
  });
  // The bag's token stays the same.
  await waitFor(() => expect(result.current.toasts).toHaveLength(1));
  expect(result.current.cartCount).toBe(0);
  expect(await moves()).toHaveLength(1);

  const [toast] = result.current.toasts;
  await act(async () => {
    toast?.onPress?.();
    toast?.onPress?.();
  });
  expect(result.current.toasts).toHaveLength(0);
  await waitFor(() => expect(result.current.cartCount).toBe(1));
  expect(await shop.requests('moveItemsFromWishListToCart')).toHaveLength(1);

  // Who has left the bag reads in one line what the button says in two.
  await act(() => i18n.changeLanguage('fr'));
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
