/*
 * Drives the product page in a browser against a simulated server: choosing sizes, adding to the
 * bag and the wishlist, moving through pictures and the carousel, and following links to products
 * that are gone. Pages that are covered by another one can stay in the document with the same test
 * ids, so the helpers at the top look for visible elements, and some tests take the last match.
 * Answers are delayed, emptied, refused or held back before the action that asks for them, so the
 * order of these steps matters. Swipes and pinches are sent as raw touch events by `drag`.
 */
import { expect, type Page } from '@playwright/test';

import {
  storedLoginOfMina,
  expectScreen,
  openDeepLink,
  mina,
  returningCustomer,
  start,
  test,
} from './fixtures';

/**
 * Leaves out matches that are hidden. While a new page opens over another one, both can still
 * count as visible, so such callers add `last`.
 */
const visible = (page: Page, testID: string) =>
  page.getByTestId(testID).and(page.locator(':visible'));
const bagButton = (page: Page) => visible(page, 'pdpShoppingBagLink');
/**
 * Leaves out the rows that are disabled, so that a tap on the first or last match really chooses a
 * size.
 */
const sizes = (page: Page) => visible(page, 'actionItem').and(page.locator(':enabled'));
const productName = (page: Page) => visible(page, 'pdpProductNameText');

const skirt = 'https://www.korvel.example/en-ca/women/product/ulla-ferrand/skirt/100129';
const pouch = 'https://www.korvel.example/en-ca/women/product/winterbourne/pouch/100381';

/**
 * Comes through the listing, which therefore lies under the product. The carousel test relies on
 * this when it goes back.
 */
const openFromList = async (page: Page) => {
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('productGridItem_2').click();
  await expectScreen(page, 'ProductDetail');
};

const logIn = async (page: Page) => {
  await page.getByTestId('loginEmailInputbox').fill(mina.email);
  await page.getByTestId('loginPasswordInputbox').fill(mina.password);
  await page.getByTestId('loginPasswordInputbox').press('Enter');
};

type Point = readonly [x: number, y: number];

/** Moves each finger from its first point to its second. */
const drag = async (page: Page, ...fingers: (readonly [from: Point, to: Point])[]) => {
  // The touchscreen of Playwright can only tap, so the movements go through the DevTools protocol,
  // which is available in Chromium only.
  const browser = await page.context().newCDPSession(page);
  // `share` is the part of the way that is done, from 0 to 1. From 450 to 250 with a share of 0.3,
  // y is 450 + (250 - 450) * 0.3 = 390. The index of a finger is its id, which keeps the fingers
  // apart between events. The protocol demands an empty list at the end of a touch.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share = 0) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd'
          ? []
          : fingers.map(([[fromX, fromY], [toX, toY]], id) => ({
              id,
              x: fromX + (toX - fromX) * share,
              y: fromY + (toY - fromY) * share,
            })),
    });
  await touch('touchStart');
  // Ten small steps make a movement rather than a jump. The last share is 10 / 10 = 1, so each
  // finger arrives exactly at its second point before it is lifted.
  for (let step = 1; step <= 10; step += 1) await touch('touchMove', step / 10);
  await touch('touchEnd');
};

/**
 * Answers without content, by the name of the operation. `getProduct` is missing on purpose,
 * because the product itself has to load.
 */
const empty = {
  getProductStock: { getProductStock: { stockBySize: [] } },
  getProductSizeChart: { getProductSizeChart: null },
  getProductShippingDuties: { getProductDetail: null },
  getProductWidgets: { getProductWidgets: [] },
  getProductCarousel: { getProductCarousel: null },
  getRelatedProducts: { sameBrandProducts: null, sameCategoryProducts: null },
};

for (const [manner, answer] of [
  ['late', { delay: 60_000 }],
  ['failing', { status: 500 }],
  ['empty', undefined],
] as const) {
  test(`two taps add a size to the bag, even if all answers are ${manner} except for the product itself`, async ({
    page,
  }) => {
    await start(page, { stored: returningCustomer });
    // For late and failing answers, the delay or the status is spread into each entry. For empty
    // ones `answer` is undefined, so the entry gets its data from `empty` instead.
    await page.evaluate(
      (answers) => korvel?.server.answerNext(answers),
      Object.entries(empty).map(([operation, data]) => ({
        operation,
        times: 0,
        ...(answer ?? { data }),
      })),
    );
    // The page may ask for all these answers as soon as it opens, so they have to be set before
    // this.
    await openFromList(page);
    await expect(bagButton(page)).toHaveText('Bag 00');
    await page.getByTestId('pdpAddToBagButton').click();
    await sizes(page).first().click();
    await expect(page.getByTestId('pdpAddToBagBanner')).toBeVisible();
    await expect(bagButton(page)).toHaveText('Bag 01');
  });
}

test('a product with one size needs only one tap, and the wishlist needs a login', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, pouch);
  await page.getByTestId('pdpAddToBagButton').click();
  await expect(bagButton(page)).toHaveText('Bag 01');

  await openDeepLink(page, skirt);
  // The page of the pouch is still open below, so the last match is the one of the skirt.
  await expect(productName(page).last()).toContainText('Skirt');
  await page.getByTestId('pdpAddToWishlistButton').last().click();
  // Read before the tap, because the message after the login has to name this same size.
  const size = await sizes(page).first().textContent();
  await sizes(page).first().click();
  await expectScreen(page, 'LoginRegister');
  await logIn(page);
  // Nothing is tapped after the login: the app has to remember the chosen size and add it by
  // itself.
  await expect(page.getByTestId('pdpAddToWishlistBanner').last()).toContainText(
    `Size ${size} has been added to Wishlist.`,
  );
});

test('the buttons of a product stay visible in a lower or rotated window', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await openDeepLink(page, skirt);
  const button = page.getByTestId('pdpAddToBagButton');
  await expect(button).toBeInViewport({ ratio: 1 });
  // The first size is only lower, the second one is that of a phone on its side. Ratio 1 demands
  // the whole button, so one that is cut at the edge fails.
  for (const size of [
    { width: 390, height: 700 },
    { width: 844, height: 390 },
  ]) {
    await page.setViewportSize(size);
    await expect(button).toBeInViewport({ ratio: 1 });
  }
});

test('the second tap of a double tap on a product does not enlarge its picture', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeShopButton').click();
  const closeLabel = page.getByText('Close', { exact: true });
  // On a busy machine, the second tap may come too late to be part of a double tap: then try again.
  await expect(async () => {
    await page.getByTestId('productGridItem_2').click();
    await page.getByTestId('pdpGallerryImagesContainer').waitFor();
    // Follows the opening click as quickly as possible, at a point on the picture, so that the two
    // could be taken for a double tap.
    await page.touchscreen.tap(200, 300);
    await page.waitForTimeout(600);
    const isEnlarged = await closeLabel.isVisible();
    // Enlarged pictures need a step back of their own, and the next step leaves the product. The
    // result is checked only after both, so that another try starts at the listing again.
    if (isEnlarged) await page.goBack();
    await page.goBack();
    expect(isEnlarged).toBe(false);
  }).toPass({ timeout: 15_000 });
});

test('an error on one product is not shown on the next one', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, pouch);
  const refusal = { message: 'No', errorType: 'BadRequest' };
  await page.evaluate(
    (no) => korvel?.server.answerNext({ operation: 'addItemsToCart', refusal: no }),
    refusal,
  );
  await page.getByTestId('pdpAddToBagButton').click();
  const message = page.getByText('Something went wrong. Try again.');
  await expect(message).toBeVisible();
  await openDeepLink(page, skirt);
  await expect(productName(page).last()).toContainText('Skirt');
  // Passes whether the message has left the page or is only invisible. The name of the new product
  // is awaited first, so that this does not look at the old page too early.
  await expect(message).toBeHidden();
});

test('a customer can add a size to the wishlist, and is told if it is already there', async ({
  page,
}) => {
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina() } });
  await expectScreen(page, 'Home');
  await openDeepLink(page, skirt);
  const banner = page.getByTestId('pdpAddToWishlistBanner');
  for (const message of [/has been added to Wishlist/, /already been added/]) {
    await page.getByTestId('pdpAddToWishlistButton').click();
    await sizes(page).first().click();
    await expect(banner).toContainText(message);
    // The banner must be gone before the next round, which would otherwise look at the message of
    // this one.
    await expect(banner).toHaveCount(0);
  }
});

test('a product with one size can be added to the bag before it has loaded', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeShopButton').click();
  await page.getByTestId('plpEverythingelseButton').click();
  // Waits for the other list by the brand of its first product. A tap that came too early would
  // open a product of the list before.
  await expect(page.getByTestId('productGridItem_0')).toContainText('Yara Solberg');
  // Holds the answer until `release`, so the button is tapped while the sizes are still unknown.
  await page.evaluate(() => korvel?.server.answerNext({ operation: 'getProduct', held: 'answer' }));
  await page.getByTestId('productGridItem_0').click();
  await page.getByTestId('pdpAddToBagButton').click();
  // The page cannot know yet that there is only one size, so it has to open the sheet and wait.
  await expect(visible(page, 'actionSheetOverlayOpen')).toBeVisible();
  await page.evaluate(() => korvel?.server.release());
  await expect(page.getByText('Item added to Bag.')).toBeVisible();
  // Once the answer is there, no choice is needed: the item is added and the sheet closes without
  // another tap.
  await expect(visible(page, 'actionSheetOverlayOpen')).toHaveCount(0);
  await expect(page.getByText('UNI', { exact: true })).toHaveCount(0);
  await expect(bagButton(page)).toHaveAccessibleName('Bag 01');
});

test('a link to a removed product leads to its brand, and back leads to the previous screen', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  // The product does not exist, so the brand in the path, `ulla-ferrand`, is what the app can
  // still go by. The French path has to work although the app runs in English.
  await openDeepLink(page, 'https://www.korvel.example/fr-ca/femmes/produit/ulla-ferrand/jupe/999');
  await expectScreen(page, 'ProductListing');
  await expect(page.getByTestId('removeFilterTag')).toHaveText('Ulla Ferrand');
  // A single step has to reach Home, so the page of the missing product may not stay under the
  // listing.
  await page.goBack();
  await expectScreen(page, 'Home');
});

test('a link to a removed product leads to its brand, even if the list of brands arrives later', async ({
  page,
}) => {
  let deliver = () => {};
  const late = new Promise<void>((resolve) => {
    deliver = resolve;
  });
  // Holds back the request itself. After `deliver` it goes on to the server unchanged.
  await page.route('**/shell/brands*', async (route) => {
    await late;
    await route.continue();
  });
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, 'https://www.korvel.example/fr-ca/femmes/produit/ulla-ferrand/jupe/999');
  await expectScreen(page, 'ProductListing');
  // The listing has to open without waiting for the brands. This must be checked before `deliver`,
  // because the tag may appear at any time after it.
  await expect(page.getByTestId('removeFilterTag')).toHaveCount(0);
  deliver();
  await expect(page.getByTestId('removeFilterTag')).toHaveText('Ulla Ferrand');
});

test('an offline product page stays open, and is completed when the connection returns', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await page.getByTestId('homeShopButton').click();
  // The listing must have loaded before the connection is cut, because the product is opened from
  // one of its tiles.
  await expect(page.getByTestId('productGridItem_2')).toBeVisible();
  await page.evaluate(() => korvel?.offline());
  await page.getByTestId('productGridItem_2').click();
  await page.getByTestId('pdpAddToBagButton').click();
  await expect(visible(page, 'loadFailure')).toBeVisible();
  await page.evaluate(() => korvel?.offline(false));
  // No tap comes before this, so the app has to ask for the sizes again by itself when the
  // connection is back.
  await expect(sizes(page).first()).toBeVisible();
});

test('two swipes through the pictures do not count as a double tap', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, skirt);
  const stage = page.getByTestId('pdpGallerryImagesContainer');
  const closeLabel = page.getByText('Close', { exact: true });
  await expect(page.getByTestId('pdpProductImageLink_0')).toBeInViewport();
  // Both swipes of a pair start at the same point, as the taps of a double tap would. The ends lie
  // 200 pixels up, 20 pixels up and 20 pixels to the right, so very short movements are covered
  // too.
  for (const end of [
    [200, 250],
    [200, 430],
    [220, 450],
  ] as const) {
    await drag(page, [[200, 450], end]);
    await drag(page, [[200, 450], end]);
    // Waits until a double tap would have been recognised.
    await page.waitForTimeout(500);
    await expect(closeLabel).toBeHidden();
  }
  // The pictures count from 1. The two long swipes lead to 2 and 3, and the four short ones must
  // not change the picture.
  await expect(stage).toHaveAttribute('aria-valuenow', '3');
  // Real taps have to bring up the label. This proves that it was hidden above because of the
  // swipes and not for some other reason.
  await page.touchscreen.tap(200, 300);
  await page.touchscreen.tap(205, 305);
  await expect(closeLabel).toBeVisible();
});

test('a long list of sizes is cut at the edge of the screen, and has no gaps between its rows', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, 'https://www.korvel.example/en-ca/women/product/any/boots/100269');
  await page.getByTestId('pdpAddToBagButton').click();
  const rows = visible(page, 'actionItem');
  await expect(rows.nth(8)).toBeInViewport();
  const boxes = () =>
    rows.evaluateAll((all) =>
      all.map((row) => row.getBoundingClientRect()).map(({ top, bottom }) => ({ top, bottom })),
    );
  // The window is 844 pixels high. Exactly one row may begin above that line and end below it,
  // which shows that the list goes on. This is polled, because the sheet may still be moving.
  await expect
    .poll(async () => (await boxes()).filter(({ top, bottom }) => top < 844 && bottom > 844).length)
    .toBe(1);
  const drawn = await boxes();
  // Without the first row, index 0 is the second row, so `drawn[at]` is always the row before.
  // With 0 digits, the two edges may differ by less than half a pixel.
  drawn.slice(1).forEach(({ top }, at) => expect(top).toBeCloseTo(drawn[at]?.bottom ?? 0, 0));
});

test('after the last picture comes the first one, and the pictures can be enlarged', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, skirt);
  const stage = page.getByTestId('pdpGallerryImagesContainer');
  const picture = (index: number) => page.getByTestId(`pdpProductImageLink_${index}`);
  // A picture that has no box counts with a width of 0, and so as not enlarged.
  const isEnlarged = async (index: number) =>
    ((await picture(index).boundingBox())?.width ?? 0) > 500;
  await expect(picture(0)).toBeInViewport();

  await drag(page, [
    [200, 450],
    [200, 250],
  ]);
  await expect(stage).toHaveAttribute('aria-valuenow', '2');
  await stage.focus();
  // From the second picture, the first key press leads to the first picture, and the next one has
  // to go round to the last.
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('ArrowUp');
  // This value counts from 1 but the test ids count from 0, so the last picture is `picture(last -
  // 1)` below.
  const last = Number(await stage.getAttribute('aria-valuemax'));
  await expect(stage).toHaveAttribute('aria-valuenow', String(last));

  const closeLabel = page.getByText('Close', { exact: true });
  await page.touchscreen.tap(200, 300);
  await expect(closeLabel).toBeVisible();
  // One tap only shows the label. The picture keeps its size until a double tap follows.
  await expect.poll(() => isEnlarged(last - 1)).toBe(false);
  await page.waitForTimeout(300); // otherwise these taps would belong to the first one
  await page.touchscreen.tap(200, 300);
  await page.touchscreen.tap(200, 300);
  await expect.poll(() => isEnlarged(last - 1)).toBe(true);
  await page.goBack();
  await expect(closeLabel).toBeHidden();
  await expect.poll(() => isEnlarged(last - 1)).toBe(false);
  await expectScreen(page, 'ProductDetail');

  // A pinch: the fingers start 20 pixels apart in each direction and end 180 pixels apart, which
  // has to enlarge the picture just as the double tap did.
  await drag(
    page,
    [
      [190, 300],
      [110, 220],
    ],
    [
      [210, 320],
      [290, 400],
    ],
  );
  await expect(closeLabel).toBeVisible();
  await expect.poll(() => isEnlarged(last - 1)).toBe(true);

  // Back first closes the new page, and then the enlarged pictures of the product below it.
  await openDeepLink(page, pouch);
  await expect(productName(page).last()).toContainText('Pouch');
  await page.goBack();
  // There is no `last` here. The check fails if two names match, so it also proves that the page
  // of the pouch is gone.
  await expect(productName(page)).toContainText('Skirt');
  await expect(closeLabel).toBeVisible();
  await page.goBack();
  await expect(closeLabel).toBeHidden();
  await page.goBack();
  await expectScreen(page, 'Home');
});

test('the carousel shows other products on the same page, and back returns to the last of them', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await openFromList(page);
  const first = await productName(page).innerText();
  await page.getByTestId('pdpProductCarouselItem_3').click();
  // The carousel changes the product within the same page, so no new screen can be awaited. The
  // name has to change before it is read again.
  await expect(productName(page)).not.toHaveText(first);
  const name = await productName(page).innerText();

  // The first request for the drawer's products fails; the app sends it again.
  await page.evaluate(() =>
    korvel?.server.answerNext({ operation: 'getRelatedProducts', status: 500 }),
  );
  await page.getByRole('button', { name: 'ITEM INFO' }).click();
  const code = page.getByTestId('pdpSKU');
  await expect(code).toBeVisible();
  const codeOfThird = await code.innerText();
  // The shared link has the customer's language and country, so that the receiver sees the same prices.
  await page.getByTestId('pdpShareItemButton').click();
  const shared = await page.evaluate(() => korvel?.record.of('shareSheet.open').at(-1));
  // Searches the whole record as text, so the place of the link in it does not matter. After the
  // language and the country come two parts of a name, a number and a query.
  expect(JSON.stringify(shared)).toMatch(
    /"https:\/\/www\.korvel\.example\/en-ca\/women\/product\/[^/]+\/[^/]+\/\d+\?/,
  );

  // Opens a listing on top. Back returns to this product.
  await page.getByTestId('pdpCategoryWidget').scrollIntoViewIfNeeded();
  await page.getByTestId('pdpCategoryWidget').click();
  await expectScreen(page, 'ProductListing');
  await page.goBack();
  await expectScreen(page, 'ProductDetail');
  await expect(productName(page)).toHaveText(name);
  // The product chosen in the carousel must still be there with its code, not the one with which
  // the page was opened.
  await expect(code).toHaveText(codeOfThird);
  // Products chosen in the carousel are not screens of their own, so this step leaves the page at
  // once.
  await page.goBack();
  await expectScreen(page, 'ProductListing');
});

test('the bag gets the visible product, even while its pictures are still loading', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, skirt);
  // The carousel has to be there before the pictures are held back, because the next product is
  // chosen from it.
  await expect(page.getByTestId('pdpProductCarouselItem_2')).toBeVisible();
  // Holds back the next product's picture, so that the page keeps waiting for it.
  await page.route(/h_960/, () => {});
  const first = await productName(page).innerText();
  await page.getByTestId('pdpProductCarouselItem_2').click();
  await expect(page.getByText(first, { exact: true })).toBeHidden();
  await page.getByTestId('pdpAddToBagButton').click();
  // A row may have an addition after the size, set off by a space and a dash. Only the part before
  // it is compared with the bag; a text without a dash stays whole.
  const size = (await sizes(page).last().innerText()).split(' —')[0] ?? '';
  await sizes(page).last().click();
  await expect(bagButton(page)).toHaveText('Bag 01');
  const name = await productName(page).innerText();
  // Makes sure that the name below belongs to the new product. Otherwise the bag could hold the
  // old one and the comparison would still pass.
  expect(name).not.toBe(first);
  await bagButton(page).click();
  await expectScreen(page, 'Bag');
  await expect(page.getByTestId(/^shoppingBagProductNameText/)).toHaveText(name);
  await expect(page.getByTestId(/^shoppingBagProductSizeText/)).toHaveText(`Size ${size}`);
});

test('a login keeps the visible product, even if the carousel changes', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await expectScreen(page, 'Home');
  await openDeepLink(page, pouch);
  const first = await productName(page).innerText();
  await page.getByTestId('pdpProductCarouselItem_3').click();
  await expect(productName(page)).not.toHaveText(first);
  const name = await productName(page).innerText();
  // After the login, the server's answer lacks some products of the carousel.
  await page.route('**/graphql/commerce*', async (route) => {
    // Many operations share this address, so the body tells which one it is. `fallback` passes the
    // others on as if this route did not exist.
    if (!route.request().postData()?.includes('getProductCarousel')) return route.fallback();
    const response = await route.fetch();
    const answer = await response.json();
    const { products } = answer.data.getProductCarousel;
    // Keeps the first product and drops the four after it: of ten products, those with index 0 and
    // 5 to 9 remain.
    answer.data.getProductCarousel.products = [products[0], ...products.slice(5)];
    return route.fulfill({ response, json: answer });
  });

  await page.getByTestId('pdpAddToWishlistButton').click();
  await logIn(page);
  await expect(page.getByTestId('pdpAddToWishlistBanner')).toBeVisible();
  await expect(page.getByTestId('pdpProductCarouselItem_4')).toBeVisible();
  // Checked only after the banner, when the login is complete and the app has had a reason to load
  // the carousel again.
  await expect(productName(page)).toHaveText(name);
  // The carousel has other products now.
  await page.getByTestId('pdpProductCarouselItem_4').click();
  await expect(productName(page)).not.toHaveText(name);
  // A request may still be running when the test ends, so errors are ignored.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('the size guide starts with the units of the country, and can show the others', async ({
  page,
}) => {
  await start(page, {
    stored: { ...returningCustomer, country: 'jp' },
    switches: { language: 'ja' },
  });
  await expectScreen(page, 'Home');
  await openDeepLink(page, skirt);
  await page.getByTestId('pdpAddToBagButton').click();
  await page.getByTestId('actionListSubHeader').click();
  await expectScreen(page, 'SizeGuide');
  const waist = page.getByText('62.0 cm');
  await expect(waist).toBeInViewport();
  // The place is kept, because the number in the other unit has to appear at exactly the same
  // point: 62.0 / 2.54 is 24.4.
  const place = await waist.boundingBox();
  await page.getByTestId('sizeGuideConversionCollectionView_inch').click();
  // Waits until the old unit is gone, so that the box below is not measured during the change.
  await expect(waist).toHaveCount(0);
  const inInches = await page.getByText('24.4″').boundingBox();
  expect([inInches?.x, inInches?.y]).toEqual([place?.x, place?.y]);

  await page.getByTestId('sizeGuideConversionButton').click();
  await expect(page.getByTestId('sizeGuideSizeChartTableView')).toContainText('38');
  await page.getByTestId('sizeGuideCloseButton').click();
  // Closing the guide has to lead back to the open list of sizes, so the button of the bag is not
  // tapped again.
  await sizes(page).first().click();
  await expect(page.getByTestId('pdpAddToBagBanner')).toBeVisible();
});
