/*
 * Runs `useAddItemsToCart` together with the real bag and toast hooks against a local test shop.
 * `openProduct` renders them and returns `add`, which presses the button, waits for the outcome
 * and returns the toast's text. The tests script the shop's next answer where they need a failure,
 * then compare the toast, the bag's count and the requests that the shop received.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { listSellableSkus } from '../../../local/data/sellableSkus';
import { openTestShop } from '../../../local/testShop';
import { Position } from '../../base/toast';
import { getClients } from '../../data/clients/getClients';
import { AddItemsToCartDocument } from '../../data/commerce/generated';
import type { SizeDetail } from '../../data/sizes/parseVariantSizes';
import { i18n } from '../../i18n/localeSetup';
import { record } from '../../platform/record';
import { NotificationsKey } from '../../ui/toasts/notificationChannels';
import { useNotification } from '../../ui/toasts/notifications';
import { useCart } from '../bag/cart';
import { TestBag } from '../bag/testBag';
import { useAddItemsToCart } from './useAddItemsToCart';

const shop = openTestShop();

const [sku = ''] = listSellableSkus();
const size: SizeDetail = {
  id: 0,
  number: 'M',
  nameSystemCode: '',
  numberSystemCode: '',
  sequence: 0,
  conversion: 'M',
  sku,
  stock: 5,
};

const channel = NotificationsKey.PDP;
/**
 * With `isOneSize` set, the toast says that the item was added and doesn't name the size. Such an
 * addition also skips the handling of slow additions.
 */
const product = { id: '1', title: 'Ilva - Coat', isOneSize: true, log: () => {} };

async function openProduct() {
  const { result } = renderHook(
    () => ({
      ...useCart(),
      ...useAddItemsToCart({
        product,
        // The place is given for every product id, so a toast is never held back because the page
        // shows another product.
        findToastPlace: () => ({ channel, position: Position.BOTTOM }),
      }),
      toasts: useNotification().notifications[channel],
    }),
    { wrapper: TestBag },
  );
  // An error counts as ready too, because one test lets the first fetch of the bag fail.
  await waitFor(() => expect(result.current?.cart ?? result.current?.error).toBeDefined());
  /** Presses the button `presses` times in a row, and returns the text of the toast. */
  const add = async (presses = 1) => {
    // All presses happen inside one `act`, so they call the same `addItemsToCart` before the hook
    // renders again, as with a very quick double tap.
    act(() => {
      for (let press = 0; press < presses; press += 1) result.current.addItemsToCart(size);
    });
    await waitFor(() => expect(result.current.toasts).toHaveLength(1));
    await waitFor(() => expect(result.current.loadingCart).toBe(false));
    return result.current.toasts?.[0]?.message;
  };
  return { result, add };
}

const added = i18n.t('productInfo.itemAdded');

test('two quick taps add a size only once', async () => {
  const { result, add } = await openProduct();
  expect(await add(2)).toBe(added);
  expect(result.current.cartCount).toBe(1);
  const [sent] = await shop.requests('addItemsToCart');
  expect(sent?.variables).toMatchObject({ countryCode: 'CA', skus: [size.sku] });
});

test('if the returned bag lacks the size, the app says that the size is not available', async () => {
  const { result, add } = await openProduct();
  await add();
  const { cart } = result.current;
  // The bag held one piece after the first press. The answer is that bag with its items removed,
  // so the count must fall from 1 to 0.
  await shop.answerNext({
    operation: 'addItemsToCart',
    data: { addItemsToCartV2: { ...cart, items: [] } },
  });
  expect(await add()).toBe(i18n.t('error.unavailableItem'));
  expect(result.current.cartCount).toBe(0);
});

test.each([
  {
    bag: 'that the shop no longer knows',
    answer: {
      operation: 'addItemsToCart',
      refusal: { message: 'Cart not found', errorType: 'NotFound' },
    },
    log: 'Tried to add Item to Cart but cart token is invalid',
  },
  {
    bag: 'that could not be fetched yet',
    answer: { operation: 'GetCart', refusal: { message: 'Busy' } },
    log: 'Tried to add Item to Cart but no cart token available',
  },
])('a bag $bag is fetched again, and the next press adds the size', async ({ answer, log }) => {
  // The answer is set before the page opens, because in the second case it is the first fetch of
  // the bag that has to fail.
  await shop.answerNext(answer);
  const { add } = await openProduct();
  // Opening the page has fetched the bag already, so the test compares with the count before the
  // press: exactly one more fetch is expected.
  const asked = (await shop.requests('GetCart')).length;
  expect(await add()).toBe(i18n.t('error.cartNotFound'));
  expect(await shop.requests('GetCart')).toHaveLength(asked + 1);
  expect(record.of('monitoring.log')).toContainEqual(expect.arrayContaining([log]));
  expect(await add()).toBe(added);
});

test('if the response gets lost, the app fetches the bag to see whether the size was added', async () => {
  const { result, add } = await openProduct();
  await shop.answerNext({ operation: 'addItemsToCart', noAnswer: true });
  expect(await add()).toBe(i18n.t('error.noInternetConnection'));
  expect(result.current.cartCount).toBe(0);
  // The lost addition was not sent a second time.
  expect(await shop.requests('addItemsToCart')).toHaveLength(1);

  // The shop adds the size, but the connection breaks before its response.
  await shop.answerNext({ operation: 'addItemsToCart', noAnswer: true, delay: 500 });
  // Not awaited yet: the size has to get into the bag while this request is still hanging.
  const outcome = add();
  // One request is left from the first half of the test, so the second one is the press that is
  // under way.
  await waitFor(async () => expect(await shop.requests('addItemsToCart')).toHaveLength(2));
  await getClients().appSyncClient?.mutate({
    mutation: AddItemsToCartDocument,
    variables: {
      ...{ token: result.current.cart?.token ?? '', skus: [size.sku] },
      ...{ languageCode: 'en', countryCode: 'CA', shippingTotal: 0 },
    },
  });
  // The customer sees a success although no response to the press arrived, and the bag holds one
  // piece, not two.
  expect(await outcome).toBe(added);
  expect(result.current.cartCount).toBe(1);
});
