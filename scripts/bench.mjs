// Prints what the app costs against a nearly empty React Native page visited in the same rounds:
// ratios hold on a busy machine, clock times don't. It judges nothing.
import { slowdown } from '../bench/browser.mjs';
import { openCheckout } from '../bench/openCheckout.mjs';
import { openProduct } from '../bench/openProduct.mjs';
import { carousel, emptyPage, gallery, grid, home, listing } from '../bench/pages.mjs';
import { scroll } from '../bench/scroll.mjs';
import { serveEmptyPage } from '../bench/serveEmptyPage.mjs';
import { swipe } from '../bench/swipe.mjs';
import { tap } from '../bench/taps.mjs';
import { countEvaluatedBytes, visit } from '../bench/visit.mjs';
import { findChromium } from './findChromium.mjs';
import { buildForBrowser, install, serve } from './start.mjs';

const rounds = Number(process.env.ROUNDS ?? 5);
const scrollRuns = 3;

const executablePath = findChromium();
if (!executablePath) {
  console.error('\nThe benchmark needs Chromium or Chrome; CHROMIUM=/path/to/chrome names it.\n');
  process.exit(1);
}
await install();
await buildForBrowser();
const empty = await serveEmptyPage();
const shop = await serve({ port: 0 });
const { chromium } = await import('@playwright/test');
const browser = await chromium.launch({ executablePath });

const print = (name, ...figures) => console.log(`  ${name.padEnd(42)}${figures.join('')}`);
const times = (figure, yardstick) => `${(figure / yardstick).toFixed(1)} ×`.padEnd(9);
const megabytes = (bytes) => `${(bytes / 1e6).toFixed(1)} MB`;
const median = (results, read) =>
  results.map(read).toSorted((a, b) => a - b)[Math.floor(results.length / 2)];

const emptyVisits = [];
const homeVisits = [];
for (let round = 0; round < rounds; round += 1) {
  emptyVisits.push(await visit(browser, empty.address + emptyPage.path, emptyPage.content));
  homeVisits.push(
    await visit(browser, shop.address + home.path, home.content, ['content', 'picture']),
  );
}
const emptyTime = median(emptyVisits, ({ content }) => content.processorTime);
const emptyRequests = median(emptyVisits, ({ content }) => content.requests);
const emptyMemory = median(emptyVisits, ({ memory }) => memory);

console.log(`\nThe start, against a nearly empty React Native page (medians of ${rounds} rounds)`);
for (const [moment, name] of Object.entries({
  content: 'first content',
  picture: 'first picture',
})) {
  const time = median(homeVisits, (costs) => costs[moment].processorTime);
  const requests = median(homeVisits, (costs) => costs[moment].requests);
  print(`processor time until the ${name}`, times(time, emptyTime));
  print(`requests before the ${name}`, times(requests, emptyRequests), requests);
}
const emptyBytes = await countEvaluatedBytes(browser, empty.address, emptyPage.content);
const homeBytes = await countEvaluatedBytes(browser, shop.address, home.content);
print('scripts evaluated before the content', times(homeBytes, emptyBytes), megabytes(homeBytes));
const homeMemory = median(homeVisits, ({ memory }) => memory);
print('memory', times(homeMemory, emptyMemory), megabytes(homeMemory));

console.log(`\nScrolling, the processor slowed ${slowdown} times (medians of ${scrollRuns} runs)`);
for (const [name, place] of Object.entries({
  'grid of 500 tiles': grid,
  'ten pages of a product listing': listing,
})) {
  const runs = [];
  for (let run = 0; run < scrollRuns; run += 1)
    runs.push(await scroll(browser, shop.address, place));
  const figure = (key) => median(runs, (one) => one[key]);
  console.log(`  ${name}`);
  print('  95 of 100 frames within', `${figure('ninetyFifth').toFixed(0)} ms`);
  print('  frames above 50 ms', `${(figure('slowShare') * 100).toFixed(1)} %`);
  print('  memory before', times(figure('memoryBefore'), emptyMemory));
  print('  memory after', times(figure('memoryAfter'), emptyMemory));
}

console.log(`\nA product, the processor slowed ${slowdown} times (medians of ${scrollRuns} runs)`);
const openings = [];
for (let run = 0; run < scrollRuns; run += 1) {
  openings.push(await openProduct(browser, shop.address));
}
for (const [moment, name] of Object.entries({ page: 'its page', picture: 'its fine picture' })) {
  const time = median(openings, (costs) => costs[moment].processorTime);
  const wait = median(openings, (costs) => costs[moment].milliseconds);
  print(`from the tap to ${name}`, times(time, emptyTime), `${wait.toFixed(0)} ms`);
}
for (const [name, place] of Object.entries({ gallery, carousel })) {
  const runs = [];
  for (let run = 0; run < scrollRuns; run += 1) {
    runs.push(await swipe(browser, shop.address, place));
  }
  const slowShare = median(runs, (one) => one.slowShare);
  print(
    `95 of 100 frames of its ${name} within`,
    `${median(runs, (one) => one.ninetyFifth).toFixed(0)} ms`,
  );
  print('  frames above 50 ms', `${(slowShare * 100).toFixed(1)} %`);
}

const checkouts = [];
const walks = [];
for (let run = 0; run < scrollRuns; run += 1) {
  checkouts.push(await openCheckout(browser, shop.address));
  walks.push(await tap(browser, shop.address));
}
console.log(
  `\nThe checkout, the processor slowed ${slowdown} times (medians of ${scrollRuns} runs)`,
);
print(
  "from the bag's button to a priced checkout",
  times(
    median(checkouts, ({ total }) => total.processorTime),
    emptyTime,
  ),
  `${median(checkouts, ({ total }) => total.milliseconds).toFixed(0)} ms`,
);

console.log(
  `\nProcessor time from a touch to the next frame, slowed ${slowdown} times (medians of ${scrollRuns} walks)`,
);
for (const name of Object.keys(walks[0])) {
  print(name, `${median(walks, (one) => one[name]).toFixed(0)} ms`);
}

await browser.close();
empty.close();
await shop.close();
