import { openPhone } from './browser.mjs';
import { home, product } from './pages.mjs';
import { timeOpening } from './timeOpening.mjs';

const patience = { timeout: 60_000 };
const [addButton, bagButton, checkoutButton, total] = [
  'pdpAddToBagButton',
  'homeBagButton',
  'shoppingBagGoToCheckoutButton',
  'checkoutOrderTotalText',
].map((testID) => `[data-testid="${testID}"]`);

/** What it costs a customer to come from the bag to a checkout with its prices. */
export async function openCheckout(browser, address) {
  const { page, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content, patience);
  await page.evaluate(() => globalThis.korvel.login('mina@korvel.example'));
  await page.waitForTimeout(1000);
  await page.waitForSelector(home.content, patience);
  await page.evaluate((url) => globalThis.korvel.link(url), product);
  await page.click(addButton);
  await page.getByText('US 4', { exact: true }).click();
  await page.getByText('has been added to Bag').waitFor();
  await page.goto(address);
  await page.click(bagButton);
  await page.waitForSelector(checkoutButton, patience);
  await page.waitForTimeout(2000);
  const costs = await timeOpening(browser, page, checkoutButton, { total });
  await close();
  return costs;
}
