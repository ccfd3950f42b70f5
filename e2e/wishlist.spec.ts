import { expect, type Page } from '@playwright/test';

import { createShop } from '../local/data/createShop';
import {
  accountOfMina,
  expectScreen,
  fillBag,
  follow,
  returningCustomer,
  start,
  test,
} from './phone';

const variants = createShop()
  .products.filter(({ isDisplayed, excludedCountries }) => isDisplayed && !excludedCountries.length)
  .flatMap((product) => product.variants);
const [held, first, second] = variants.filter(({ stock }) => stock > 1).map(({ sku }) => sku);
const soldOut = variants.find(({ stock }) => stock === 0)?.sku;

const button = (page: Page, name: string) => page.getByTestId(`wishlist${name}`);

test('of the ticked wishes those that are left go into the bag, and on to the checkout once', async ({
  page,
  request,
}) => {
  const { userToken, ...account } = accountOfMina();
  const wishes = JSON.stringify([first, second, soldOut]);
  const place = 'customerId: 1001, countryCode: "ca", languageCode: "en"';
  await request.post('/graphql/commerce', {
    headers: { token: userToken },
    data: {
      query: `mutation { addItemsToWishList(${place}, skus: ${wishes}) { customerId } }`,
    },
  });
  const cartToken = await fillBag(request, [held ?? '']);
  await start(page, {
    stored: { ...returningCustomer, ...account, userToken, country: 'ca', cartToken },
  });
  await follow(page, 'https://www.korvel.example/en-ca/account/wishlist');

  await button(page, 'EditButton').tap();
  await button(page, 'SelectAllButton').tap();
  await expect(button(page, 'RemoveButton')).toHaveText('Remove 03');
  await button(page, 'MoveToBagButton').tap();
  await expect(page.getByText('2 items moved to Bag.')).toBeVisible();
  await expect(page.getByTestId(/^wishlistProduct_/)).toHaveCount(1);
  await page.getByRole('button', { name: 'Checkout' }).tap();
  await expectScreen(page, 'StartCheckout');
});
