// Prints what the app costs a phone whose processor is slowed, beside a nearly empty React Native page
// that is visited in the same rounds. Further finished builds, named by their folders, take turns with
// this one. It judges nothing.
import { existsSync } from 'node:fs';
import { cpus, loadavg } from 'node:os';
import path from 'node:path';

import { openBrowser, slowdown } from '../bench/browser.mjs';
import { emptyPage, home, listing } from '../bench/pages.mjs';
import { scroll } from '../bench/scroll.mjs';
import { serveEmptyPage } from '../bench/serveEmptyPage.mjs';
import { swipe } from '../bench/swipe.mjs';
import { tap } from '../bench/taps.mjs';
import { countEvaluatedBytes, visit } from '../bench/visit.mjs';
import { findChromium } from './findChromium.mjs';
import { buildForBrowser, install, serve } from './start.mjs';

const folders = process.argv.slice(2);

function stop(sentence) {
  console.error(`\n${sentence}\n`);
  process.exit(1);
}

for (const folder of folders) {
  if (!existsSync(path.join(folder, 'index.html'))) {
    stop(`${folder} holds no finished build; a copy of dist/web is one.`);
  }
}
await install();
await buildForBrowser();
const empty = await serveEmptyPage();
const shops = [await serve({ port: 0 })];
for (const folder of folders) {
  shops.push(await serve({ port: 0, distFolder: path.resolve(folder) }));
}
const { browser, profile } = await openBrowser(findChromium());

async function start(address, keptIn) {
  const moments = ['content', 'picture'];
  const costs = await visit(browser, address + home.path, home.content, moments, keptIn);
  return {
    content: costs.content.processorTime / 1000,
    picture: costs.picture.processorTime / 1000,
    requests: costs.picture.requests,
    memory: costs.memory,
  };
}

const measures = [
  { title: 'A first start', rounds: 5, measure: (address) => start(address) },
  { title: 'A later start', rounds: 5, measure: (address) => start(address, profile) },
  {
    title: 'Scripts',
    rounds: 1,
    measure: async (address) => ({
      scripts: await countEvaluatedBytes(browser, address, home.content),
    }),
  },
  {
    title: 'Ten pages of a product listing',
    rounds: 3,
    measure: (address) => scroll(browser, address, listing),
  },
  {
    title: "A finger on a product's page",
    rounds: 3,
    measure: (address) => swipe(browser, address),
  },
  {
    title:
      'Processor time from a touch to the next frame; "complete" is the wait for what it brings',
    rounds: 3,
    measure: (address) => tap(browser, address),
  },
];

const quantile = (figures, part) =>
  figures.toSorted((a, b) => a - b)[Math.floor(figures.length * part)];
const median = (figures) => quantile(figures, 0.5);
const emptyVisits = [];
const emptyTimes = () => emptyVisits.map(({ content }) => content.processorTime / 1000);
const times = (figure, yardstick) => `${(figure / yardstick).toFixed(1)} ×`.padStart(8);

const count = (figure) => String(figure).padStart(5);
const milliseconds = (time) => `${time.toFixed(0)} ms`.padStart(8);
const megabytes = (bytes) => `${(bytes / 1e6).toFixed(1)} MB`.padStart(8);
const share = (part) => `${(part * 100).toFixed(0)} %`;
const time = (figure) => milliseconds(figure) + times(figure, median(emptyTimes()));
const memory = (bytes) =>
  megabytes(bytes) + times(bytes, median(emptyVisits.map((costs) => costs.memory)));

/** How each figure is called and written; what isn't here is the time that a touch takes. */
const figures = {
  content: ['processor time until the first content', time],
  picture: ['processor time until the first picture', time],
  requests: ['requests before the first picture', count],
  scripts: ['evaluated before the first content', megabytes],
  memory: ['memory', memory],
  memoryBefore: ['memory before', memory],
  memoryAfter: ['memory after', memory],
  ninetyFifth: ['95 of 100 frames within', milliseconds],
  slowShare: ['frames above 50 ms', (part) => share(part).padStart(7)],
  gallery: ['95 of 100 frames of its gallery within', milliseconds],
  carousel: ['95 of 100 frames of its carousel within', milliseconds],
};

const print = (name, cells) =>
  console.log(`  ${name.padEnd(42)}${cells.map((cell) => cell.padEnd(24)).join('')}`.trimEnd());

// Chromium keeps the compiled form of scripts that it has met twice.
for (const { address } of [...shops, ...shops]) await start(address, profile);
console.log(
  `\nThe processor is slowed ${slowdown} times; "×" compares with an empty page's start.`,
);
if (folders.length > 0) print('', ['this build', ...folders]);
for (const { title, rounds, measure } of measures) {
  console.log(`\n${title}${rounds > 1 ? ` (medians of ${rounds} rounds)` : ''}`);
  const results = shops.map(() => []);
  for (let round = 0; round < rounds; round += 1) {
    emptyVisits.push(await visit(browser, empty.address, emptyPage.content));
    for (const [place, { address }] of shops.entries()) {
      results[place].push(await measure(address));
    }
  }
  for (const name of Object.keys(results[0][0])) {
    const [label, write] = figures[name] ?? [name, time];
    print(
      label,
      results.map((records) => write(median(records.map((record) => record[name])))),
    );
  }
}

// A steady load slows every round alike, so the spread alone wouldn't show it.
const spread = (quantile(emptyTimes(), 0.75) - quantile(emptyTimes(), 0.25)) / median(emptyTimes());
const [, load] = loadavg();
if (spread > 0.2 || load > cpus().length) {
  console.log(
    `\nDon't trust these figures: the machine was busy (the empty page's time varied by ${share(spread)}, ` +
      `and ${load.toFixed(0)} programs shared ${cpus().length} processors). End other programs and measure again.`,
  );
}

await profile.close();
empty.close();
for (const shop of shops) await shop.close();
