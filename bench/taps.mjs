import { openPhone, traceMarks } from './browser.mjs';
import { home } from './pages.mjs';

const rest = 1000;

const isOpen = ':not([aria-hidden="true"] *)';
const open = (testID) => `[data-testid^="${testID}"]${isOpen}`;
const back = `[aria-label="Back"]${isOpen}`;
const firstProduct = open('productGridItem_0');
const [productPicture, homePicture] = [firstProduct, open('productTileImage_')].map(
  (place) => `${place} img`,
);
const sheet = open('actionSheetOverlayOpen');
const checkoutButton = open('shoppingBagGoToCheckoutButton');
const fourthOrder = open('orderTile-#K700004'); // the profile shows three

/**
 * One walk through the shop. Each row has a name, the element to tap or the key to press, and the content
 * that must appear.
 */
const walk = [
  ['shop', open('homeShopButton'), productPicture],
  ['filters', open('plpFiltersButton'), open('filterViewResultsButton')],
  ['"View results"', open('filterViewResultsButton'), productPicture],
  ['the sort sheet', open('plpSortByButton'), sheet],
  ['another order', 'text="Price: Low to high"', productPicture],
  ['a product', firstProduct, `${open('pdpProductImageLink_0')} img`],
  ['its sizes', open('pdpAddToBagButton'), sheet],
  ['a size into the bag', `${open('actionItem')}:enabled`, open('pdpAddToBagBanner')],
  ['back to the listing', back, productPicture],
  ['back to home', open('homeHomeButton'), homePicture],
  ['the bag', open('homeBagButton'), checkoutButton],
  ['the checkout', checkoutButton, open('checkoutOrderTotalText')],
  ['back to the bag', open('checkoutBackButton'), checkoutButton],
  ['out of the bag', open('shoppingBagCloseButton'), homePicture],
  ['the profile', open('homeProfileButton'), open('orderTile-')],
  ['the order history', open('profileOrderHistoryHeading'), fourthOrder],
  ['an order', open('orderTile-'), open('orderDetailsStatus')],
  ['back to the orders', back, fourthOrder],
  ['back to the profile', back, open('profileOrderHistoryHeading')],
  ['search', open('homeSearchButton'), productPicture],
  ['typing "c"', 'c', open('searchHardSearchLink')],
  ['typing "a"', 'a', productPicture],
  ['typing "l"', 'l', productPicture],
];

/**
 * Runs in the page. Marks the next touch, the next frame, and the first frame with new content in `awaited`.
 */
function markAnswer([name, awaited]) {
  const read = () => {
    const element = document.querySelector(awaited);
    const isSeen = element?.checkVisibility({ visibilityProperty: true, opacityProperty: true });
    return isSeen && element.complete !== false ? element.outerHTML : undefined;
  };
  const before = read();
  const drawn = new MessageChannel();
  const awaitFrame = () => requestAnimationFrame(() => drawn.port2.postMessage(''));
  drawn.port1.onmessage = () => {
    if ([undefined, before].includes(read())) awaitFrame();
    else performance.mark(`${name}: complete`);
  };
  const touched = new AbortController();
  const begin = () => {
    touched.abort();
    performance.mark(`${name}: touch`);
    requestAnimationFrame(() => performance.mark(`${name}: frame`));
    awaitFrame();
  };
  for (const type of ['click', 'keydown']) {
    document.addEventListener(type, begin, { capture: true, signal: touched.signal });
  }
  performance.clearResourceTimings();
  performance.mark(`${name}: ready`);
}

/**
 * Runs in the page. Returns the times from the touch to the first request (`asked`) and to the new content
 * (`complete`), and how long requests were under way (`network`). Counts only GraphQL requests and the
 * content's picture.
 */
function readRequests([name, awaited]) {
  const [ready, touch, complete] = ['ready', 'touch', 'complete'].map(
    (moment) => performance.getEntriesByName(`${name}: ${moment}`)[0].startTime,
  );
  const picture = document.querySelector(awaited).src;
  const needed = performance
    .getEntriesByType('resource')
    .filter(({ name: url }) => url.includes('/graphql/') || url === picture)
    .filter(({ startTime, responseEnd }) => startTime > ready && responseEnd <= complete)
    .toSorted((a, b) => a.startTime - b.startTime);
  let network = 0;
  let covered = 0;
  for (const { startTime, responseEnd } of needed) {
    network += Math.max(0, responseEnd - Math.max(startTime, covered));
    covered = Math.max(covered, responseEnd);
  }
  const asked = needed.length > 0 ? needed[0].startTime - touch : undefined;
  return { asked, network: asked === undefined ? undefined : network, complete: complete - touch };
}

/** For each touch, in milliseconds: the processor time until the next frame, and the wait for the content. */
export async function tap(browser, address) {
  const { page, close } = await openPhone(browser);
  await page.goto(address);
  await page.waitForSelector(home.content);
  await page.evaluate(() => globalThis.korvel.server.reset());
  // The login reloads the page, so `evaluate` must not wait for the login to finish.
  await Promise.all([
    page.waitForEvent('load'),
    page.evaluate(() => void globalThis.korvel.login()),
  ]);
  await page.waitForSelector(home.content);
  await page.waitForTimeout(3 * rest);
  const waits = {};
  const { mark, frameAfter } = await traceMarks(browser, page, async () => {
    for (const [name, target, awaited] of walk) {
      await page.evaluate(markAnswer, [name, awaited]);
      if (target.length === 1) await page.keyboard.press(target);
      else await page.locator(target).first().tap();
      await page.waitForFunction(
        (mark) => performance.getEntriesByName(mark).length > 0,
        `${name}: complete`,
      );
      waits[name] = await page.evaluate(readRequests, [name, awaited]);
      await page.waitForTimeout(rest);
    }
  });
  await close();
  const answerTime = (name) =>
    (frameAfter(`${name}: frame`).tts - mark(`${name}: touch`).tts) / 1000;
  return Object.fromEntries(
    walk.map(([name]) => [name, { answer: answerTime(name), ...waits[name] }]),
  );
}
