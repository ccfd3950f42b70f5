/*
 * Runs the hook together with the bag and the customer state against the test shop, and presses
 * the bag button while the product is still missing. Such a press is remembered until the sizes
 * arrive, and the tests check that it leads to one addition at most, and to none once the customer
 * has logged out.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { listSellableSkus } from '../../../../local/data/sellableSkus';
import { openTestShop, storeLogin } from '../../../../local/testShop';
import type { ProductSummary } from '../../../data/products/productSummary';
import type { SizeDetail } from '../../../data/sizes/parseVariantSizes';
import { UNI_SIZE } from '../../../data/sizes/sortSizes';
import { useCustomer } from '../../../state/customer';
import { TestNavigation } from '../../../state/testNavigation';
import { useCart } from '../../bag/cart';
import { TestBag } from '../../bag/testBag';
import type { ProductInfo } from '../productInfo';
import type { ProductAnalytics } from '../useProductAnalytics';
import { useAddToBagOrWishlist } from './useAddToBagOrWishlist';

openTestShop();

/**
 * The page stays focused throughout, so a lost focus can't be the reason why nothing is added
 * after the logout.
 */
const navigation = { isFocused: () => true };
const ProductPage = ({ children }: PropsWithChildren) => (
  <TestBag>
    <TestNavigation navigation={navigation}>{children}</TestNavigation>
  </TestBag>
);

const [sku = ''] = listSellableSkus();
const oneSize = { name: UNI_SIZE, sku } as unknown as SizeDetail;
/** The catalogue's response. It is missing while the product is being fetched. */
const known = { sizeDetails: [oneSize] } as unknown as ProductInfo;

async function openPage() {
  await storeLogin('mina@korvel.example');
  const { result, rerender } = renderHook(
    ({ info }: { info?: ProductInfo }) => ({
      ...useCart(),
      ...useCustomer(),
      ...useAddToBagOrWishlist({
        product: { id: 1, name: 'Pouch' } as ProductSummary,
        info,
        motion: { animationValue: { get: () => 0 } } as never,
        reports: { logAddToBagOrWishlistEvent: () => {} } as unknown as ProductAnalytics,
        // The page is never behind the carousel here, so a press opens the sheet only because the
        // sizes are missing.
        showCarouselProduct: () => false,
        isShownInCarousel: () => true,
      }),
    }),
    { wrapper: ProductPage, initialProps: {} },
  );
  // The bag has to be there before a test presses the button, as the count is compared later.
  await waitFor(() => expect(result.current?.cart).toBeDefined());
  return { page: () => result.current, answer: (info?: ProductInfo) => rerender({ info }) };
}

test('a press before the product has arrived adds it only once, even if the product is fetched again', async () => {
  const { page, answer } = await openPage();
  act(() => page().handlePressAddToBag());
  answer(known);
  await waitFor(() => expect(page()).toMatchObject({ cartCount: 1, isCartLoading: false }));
  // The product is fetched again, as after a change of language, country or customer.
  answer();
  // The press keeps its `oneSize` while the product is missing again, so the sheet stays closed
  // and the next answer doesn't set it anew.
  expect(page().isSheetOpen).toBe(false);
  answer(known);
  expect(page().isCartLoading).toBe(false);
});

test('a press before the product has arrived adds nothing after a logout', async () => {
  const { page, answer } = await openPage();
  act(() => page().handlePressAddToBag());
  expect(page().isSheetOpen).toBe(true);
  // The logout changes the customer, so the press no longer belongs to the current one and the
  // sheet closes without `closeSheet`.
  await act(() => page().handleLogout());
  expect(page().isSheetOpen).toBe(false);
  answer(known);
  expect(page().isCartLoading).toBe(false);
});
