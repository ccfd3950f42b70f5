import { openPhone } from './browser.mjs';
import { home, listing } from './pages.mjs';

const patience = { timeout: 60_000 };
const rest = 1500;

const of = (testID) => `[data-testid="${testID}"]:not([aria-hidden="true"] *)`;
const cheapestFirst = 'text="Price: Low to high"';

/** One walk through the shop: what is touched, and what is there once the touch has been answered. */
const walk = [
  ['shop', of('homeShopButton'), listing.first],
  ['filters', of('plpFiltersButton'), of('filterViewResultsButton')],
  ['"View results"', of('filterViewResultsButton'), of('plpSortByButton')],
  ['the sort sheet', of('plpSortByButton'), cheapestFirst],
  ['another order', cheapestFirst, listing.first],
  ['a product', listing.first, of('pdpAddToBagButton')],
  ['back to the listing', '[aria-label="Back"]:not([aria-hidden="true"] *)', of('homeHomeButton')],
  ['back to home', of('homeHomeButton'), home.content],
  ['the bag', of('homeBagButton'), of('shoppingBagCloseButton')],
  ['out of the bag', of('shoppingBagCloseButton'), home.content],
  ['search', of('homeSearchButton'), of('searchInputBox')],
];

/** Runs in the page: marks each touch, and the first moment after the frame that answers it. */
function markTaps() {
  const channel = new MessageChannel();
  channel.port1.onmessage = ({ data }) => performance.mark(data);
  for (const type of ['click', 'keydown']) {
    const listen = () => {
      performance.mark('touch');
      requestAnimationFrame(() => channel.port2.postMessage('frame'));
    };
    document.addEventListener(type, listen, { capture: true });
  }
}

/** Processor time from each touch to the next drawn frame, in milliseconds. */
export async function tap(browser, address) {
  const { page, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content, patience);
  await page.waitForTimeout(2 * rest);
  await page.evaluate(markTaps);
  const times = {};

  async function time(name, touch, wait) {
    await browser.startTracing(page, { categories: ['blink.user_timing'] });
    await touch();
    await wait();
    const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
    const moments = ['touch', 'frame'].map(
      (mark) => traceEvents.find((event) => event.name === mark && event.tts)?.tts,
    );
    times[name] = (moments[1] - moments[0]) / 1000;
    await page.waitForTimeout(rest);
  }

  for (const [name, target, next] of walk) {
    await time(
      name,
      () => page.locator(target).first().tap(),
      () => page.waitForSelector(next, patience),
    );
  }
  for (const letter of 'cal') {
    await time(
      `typing "${letter}"`,
      () => page.keyboard.press(letter),
      () => page.waitForTimeout(rest),
    );
  }
  await close();
  return times;
}
