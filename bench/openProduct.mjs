import { openPhone } from './browser.mjs';
import { home, listing } from './pages.mjs';
import { timeOpening } from './timeOpening.mjs';

const patience = { timeout: 60_000 };

/** What it costs to come from a list to a product. */
export async function openProduct(browser, address) {
  const { page, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content, patience);
  await page.evaluate((url) => globalThis.korvel.link(url), listing.link);
  await page.waitForSelector(`${listing.first} img`, patience);
  await page.waitForTimeout(2000);
  const costs = await timeOpening(browser, page, listing.first, {
    page: '[data-testid="pdpAddToBagButton"]',
    picture: '[data-testid="pdpProductImageLink_0"] img',
  });
  await close();
  return costs;
}
