import { returningCustomer } from './pages.mjs';

export const slowdown = 4;

const phone = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'en-CA',
};

/**
 * Opens a browser with a profile that lasts between visits. Chromium stores compiled scripts only in such a
 * profile.
 */
export async function openBrowser(executablePath) {
  const { chromium } = await import('@playwright/test');
  const profile = await chromium.launchPersistentContext('', { executablePath, ...phone });
  return { browser: profile.browser(), profile };
}

/** Opens a page in a phone's size. Without `profile`, nothing is left from the last visit. */
export async function openPhone(browser, profile) {
  const context = profile ?? (await browser.newContext(phone));
  context.setDefaultTimeout(60_000);
  const page = await context.newPage();
  await page.addInitScript((stored) => {
    for (const [key, value] of Object.entries(stored)) {
      localStorage.setItem(`keyValueStore/${key}`, JSON.stringify(value));
    }
  }, returningCustomer);
  const devtools = await context.newCDPSession(page);
  await devtools.send('Performance.enable');
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return { page, devtools, close: () => (profile ? page.close() : context.close()) };
}

/** The memory that the page's scripts use, in bytes. */
export async function readMemory(devtools) {
  await devtools.send('HeapProfiler.collectGarbage');
  const { metrics } = await devtools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'JSHeapUsedSize').value;
}

/**
 * Records a trace while `happen` runs, and returns two functions to search it. `mark` finds a performance
 * mark. `frameAfter` finds the end of the first frame after a mark, which the page can't measure itself. `ts`
 * is wall-clock time and `tts` is processor time, both in microseconds.
 */
export async function traceMarks(browser, page, happen) {
  await browser.startTracing(page, { categories: ['blink.user_timing', 'benchmark'] });
  await happen();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
  const mark = (name) => traceEvents.find((event) => event.name === name && event.tts);
  const frames = traceEvents
    .filter(({ name }) => name === 'LocalFrameView::RunPaintLifecyclePhase')
    .toSorted((a, b) => a.ts - b.ts);
  const frameAfter = (name) => {
    const { ts: begin, tid, pid } = mark(name);
    const { tts, tdur } = frames.find(
      (frame) => frame.ts > begin && frame.tid === tid && frame.pid === pid,
    );
    return { tts: tts + tdur };
  };
  return { mark, frameAfter };
}
