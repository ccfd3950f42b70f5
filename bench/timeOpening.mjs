const patience = { timeout: 60_000 };

/** Runs in the page: marks the tap, and when each thing that it should bring is there. */
function markOpening([target, awaited]) {
  const isThere = (selector) => {
    const element = document.querySelector(selector);
    return element instanceof HTMLImageElement ? element.complete : element?.checkVisibility();
  };
  const watch = () => {
    for (const [name, selector] of Object.entries(awaited)) {
      if (performance.getEntriesByName(name).length === 0 && isThere(selector)) {
        performance.mark(name);
      }
    }
    requestAnimationFrame(watch);
  };
  document.querySelector(target).addEventListener(
    'click',
    () => {
      performance.mark('tap');
      watch();
    },
    { capture: true, once: true },
  );
}

/** What it costs from a tap until each of the awaited things is there, the last one last. */
export async function timeOpening(browser, page, target, awaited) {
  const names = Object.keys(awaited);
  await page.evaluate(markOpening, [target, awaited]);
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await page.click(target);
  await page.waitForFunction(
    (name) => performance.getEntriesByName(name).length > 0,
    names.at(-1),
    patience,
  );
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
  const event = (name) => traceEvents.find((one) => one.name === name && one.tts);
  return Object.fromEntries(
    names.map((name) => [
      name,
      {
        processorTime: event(name).tts - event('tap').tts,
        milliseconds: (event(name).ts - event('tap').ts) / 1000,
      },
    ]),
  );
}
