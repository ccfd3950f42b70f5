/*
 * Opens the search from the home screen and follows it to the product listing, where `filterTags`
 * shows what the listing is limited to. `openSearch` waits for the focus, so the tests can type
 * right after it. Beyond finding designers and departments, the tests cover a lost connection,
 * text that looks like markup, and recent searches, which must survive a reload but not the end of
 * the session.
 */
import { expect, type Page } from '@playwright/test';

import { storedLoginOfMina, expectScreen, returningCustomer, start, test } from './fixtures';

const field = (page: Page) => page.getByTestId('searchInputBox');
/**
 * An exact name keeps longer button names that merely contain the text from matching.
 */
const option = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const filterTags = (page: Page) => page.getByTestId('removeFilterTag');

const openSearch = async (page: Page) => {
  await page.getByTestId('homeSearchButton').click();
  await expect(field(page)).toBeFocused();
};

test('the search screen is loaded before the customer opens it', async ({ page }) => {
  // The wait is set up before the app starts, because a response that arrives earlier would be
  // missed.
  const loading = page.waitForResponse(/SearchScreen/);
  await start(page, { stored: returningCustomer });
  await (await loading).finished();
  // From here on no script can load, so the search screen opens only if its code has already
  // arrived.
  await page.route(/\.js/, (route) => route.abort());
  await openSearch(page);
});

test('an offline search shows an error, and is filled when the connection returns', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer, switches: { offline: true } });
  await page.getByTestId('homeSearchButton').click();
  await expect(page.getByTestId('loadFailure')).toContainText('No Internet connection.');
  await field(page).fill('calder');
  // The text can still be submitted as a search while the suggestions are missing.
  await expect(page.getByTestId('searchHardSearchLink')).toBeVisible();
  await expect(page.getByTestId('loadFailure')).toContainText('No Internet connection.');
  // Nothing is typed after this, so the suggestion for "calder" has to arrive by itself.
  await page.evaluate(() => korvel?.offline(false));
  await expect(option(page, 'Calder Wick')).toBeVisible();
  await field(page).fill('');
  await expect(option(page, 'Trending in Womenswear')).toBeVisible();
  await expect(page.getByTestId('loadFailure')).toHaveCount(0);
});

test('a designer is found while typing, and the listing shows only this designer', async ({
  page,
}) => {
  await start(page, { stored: returningCustomer });
  await openSearch(page);
  // Types key by key with 60 milliseconds between, so the app sees "c", "ca" and so on. `fill`
  // would set the word at once.
  await field(page).pressSequentially('calder', { delay: 60 });
  await option(page, 'Calder Wick').click();
  await expectScreen(page, 'ProductListing');
  // The list form of `toHaveText` also checks the number of tags, so an additional filter would
  // fail.
  await expect(filterTags(page)).toHaveText(['Calder Wick']);
});

test('a search without results leads to a department that has some', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await openSearch(page);
  // One letter differs from the designer Aldervane, who must be suggested although no product
  // matches the text.
  await field(page).fill('aldervine');
  await expect(page.getByText('There are no WOMENSWEAR products')).toContainText('"ALDERVINE"');
  await expect(option(page, 'Aldervane')).toBeVisible();

  // Both the tags and the braces must appear exactly as typed, neither rendered nor filled in as a
  // placeholder.
  await field(page).fill('<b>x</b> {{value}}');
  await expect(page.getByTestId('searchHardSearchLink')).toHaveText(
    'SEARCH FOR "<b>x</b> {{value}}"',
  );

  await field(page).fill('candles');
  await page.getByRole('button', { name: /^"candles", in Everything Else/ }).click();
  await expectScreen(page, 'ProductListing');
  await expect(page.getByTestId('plpEverythingelseButton')).toHaveAttribute(
    'aria-selected',
    'true',
  );
});

test('the related designers of a search stay listed after the filter sheet', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await openSearch(page);
  // Submits the text before the app has requested suggestions for it.
  await field(page).fill('aldervine');
  await field(page).press('Enter');
  const heading = page.getByText('Showing related designers for “aldervine”');
  await expect(heading).toBeVisible();
  // The sheet is closed without a change. The heading belongs to the search and must still be
  // there when the listing returns.
  await page.getByTestId('plpFiltersButton').click();
  await page.getByTestId('filterViewResultsButton').click();
  await expectScreen(page, 'ProductListing');
  await expect(heading).toBeVisible();
  await expect(filterTags(page)).toHaveText(['"aldervine"']);
});

test('a search text longer than the screen can be removed', async ({ page }) => {
  await start(page, { stored: returningCustomer });
  await openSearch(page);
  await field(page).fill('a long black dress with pockets for a winter wedding');
  await field(page).press('Enter');
  // The whole tag must fit on the screen even with this long text, so that the customer can reach
  // it to remove it.
  await expect(filterTags(page)).toBeInViewport({ ratio: 1 });
  await filterTags(page).click();
  await expect(filterTags(page)).toHaveCount(0);
});

test('recent searches are kept after a restart, and disappear when the session ends', async ({
  page,
}) => {
  await start(page, { stored: { ...returningCustomer, ...storedLoginOfMina() } });
  await openSearch(page);
  await field(page).fill('silk');
  await field(page).press('Enter');
  // A search is stored once it has found something.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('keyValueStore/recentSearch') ?? ''))
    .toContain('silk');

  await page.reload();
  await openSearch(page);
  // The name holds the search text in capitals and the department, while the listing's tag keeps
  // "silk" as typed.
  const recent = option(page, '"SILK" / Womenswear');
  await recent.click();
  await expect(filterTags(page)).toHaveText(['"silk"']);

  // The second restart shows that using a recent search doesn't remove it from the list.
  await page.reload();
  await openSearch(page);
  await expect(recent).toBeVisible();

  await page.evaluate(async () => {
    await korvel?.server.endSessions();
    await korvel?.server.answerNext({
      operation: 'getSearchSuggestion',
      refusal: { message: 'Session not found' },
    });
  });
  // This tap sends a request. The server refuses it, because the session has ended.
  await page.getByTestId('plpMenswearButton').click();
  await expect(recent).toHaveCount(0);
  // The screen itself keeps working after the session has ended, and only the customer's own
  // searches are gone.
  await expect(page.getByText('Suggested searches')).toBeVisible();
});
