import { openPhone } from './browser.mjs';
import { home, listing } from './pages.mjs';

const patience = { timeout: 60_000 };

/** Runs in the page: marks the tap, and when the product's page and its fine picture are there. */
function markOpening([tile, content, picture]) {
  const isDrawn = {
    page: () => document.querySelector(content)?.checkVisibility(),
    picture: () => document.querySelector(picture)?.complete,
  };
  const watch = () => {
    for (const [name, test] of Object.entries(isDrawn)) {
      if (performance.getEntriesByName(name).length === 0 && test()) performance.mark(name);
    }
    requestAnimationFrame(watch);
  };
  document.querySelector(tile).addEventListener(
    'click',
    () => {
      performance.mark('tap');
      watch();
    },
    { capture: true, once: true },
  );
}

/** What it costs to come from a list to a product. */
export async function openProduct(browser, address) {
  const { page, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content, patience);
  await page.evaluate((url) => globalThis.korvel.link(url), listing.link);
  await page.waitForSelector(`${listing.first} img`, patience);
  await page.waitForTimeout(2000);
  const picture = '[data-testid="pdpProductImageLink_0"] img';
  await page.evaluate(markOpening, [listing.first, '[data-testid="pdpAddToBagButton"]', picture]);
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await page.click(listing.first);
  await page.waitForFunction(
    () => performance.getEntriesByName('picture').length > 0,
    undefined,
    patience,
  );
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
  await close();
  const event = (name) => traceEvents.find((one) => one.name === name && one.tts);
  const costs = ['page', 'picture'].map((name) => [
    name,
    {
      processorTime: event(name).tts - event('tap').tts,
      milliseconds: (event(name).ts - event('tap').ts) / 1000,
    },
  ]);
  return Object.fromEntries(costs);
}
