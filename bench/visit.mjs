import { openPhone, readMemory, traceMarks } from './browser.mjs';

/**
 * Runs in the page. Marks the first content and the first picture: Chromium records the processor time with
 * each mark.
 */
function markMoments(content) {
  const markOnce = (name) => {
    if (performance.getEntriesByName(name).length === 0) performance.mark(name);
  };
  markOnce('begin');
  new MutationObserver((_, observer) => {
    if (!document.querySelector(content)) return;
    markOnce('content');
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
  const markPicture = ({ target }) => {
    if (target instanceof HTMLImageElement && target.src.includes('/images/')) markOnce('picture');
  };
  document.addEventListener('load', markPicture, { capture: true });
}

/**
 * Opens a page. Measures processor time and requests until its first "content" or "picture", and its memory.
 */
export async function visit(browser, address, content, moments = ['content'], profile) {
  const { page, devtools, close } = await openPhone(browser, profile);
  await page.addInitScript(markMoments, content);
  const { mark } = await traceMarks(browser, page, async () => {
    await page.goto(address, { waitUntil: 'commit' });
    await page.waitForFunction(
      (names) => names.every((name) => performance.getEntriesByName(name).length > 0),
      moments,
    );
  });
  const requests = await page.evaluate(
    (names) =>
      names.map((name) => {
        const [{ startTime }] = performance.getEntriesByName(name);
        const resources = performance.getEntriesByType('resource');
        return resources.filter(
          (resource) => resource.startTime < startTime && resource.transferSize > 0,
        ).length;
      }),
    moments,
  );
  await page.waitForTimeout(1000);
  const memory = await readMemory(devtools);
  await close();
  const costs = moments.map((name, place) => [
    name,
    { processorTime: mark(name).tts - mark('begin').tts, requests: requests[place] },
  ]);
  return { ...Object.fromEntries(costs), memory };
}

/**
 * The size of the modules that have run. Metro wraps each module in a function, which runs when the module is
 * first needed.
 */
const evaluatedBytes = ({ functions }) => {
  const ranges = functions.map(({ ranges: [whole] }) => whole);
  const [script, ...inner] = ranges.toSorted(
    (a, b) => a.startOffset - b.startOffset || b.endOffset - a.endOffset,
  );
  let end = script.startOffset;
  let bytes = 0;
  for (const { startOffset, endOffset, count } of inner) {
    if (startOffset < end) continue;
    end = endOffset;
    if (count > 0) bytes += endOffset - startOffset;
  }
  return bytes;
};

/** The size of the modules that were evaluated before the first content, in bytes. */
export async function countEvaluatedBytes(browser, address, content) {
  const { page, close } = await openPhone(browser);
  // No picture arrives, so the modules that load after the first picture aren't counted.
  await page.route('**/images/**', () => {});
  await page.coverage.startJSCoverage();
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForSelector(content);
  const scripts = await page.coverage.stopJSCoverage();
  await close();
  return scripts.reduce((sum, script) => sum + evaluatedBytes(script), 0);
}
