// Measures starts, taps, scrolling and memory, and prints the figures. The processor is slowed, and each
// answer takes 200 ms, as on a phone's network. A nearly empty React Native page is measured in the same
// rounds, for comparison. No figure makes the benchmark fail.
//
// npm run bench                   measures everything
// npm run bench -- taps           measures one thing: phone, start, restart, scripts, scroll, swipe or taps
// npm run bench -- dist/before    measures two builds in turn. To compare, copy dist/web to dist/before
//                                 before your change
import { existsSync } from 'node:fs';
import { cpus, loadavg } from 'node:os';
import path from 'node:path';

import { openBrowser, slowdown } from '../bench/browser.mjs';
import { emptyPage, home, listing } from '../bench/pages.mjs';
import { scroll } from '../bench/scroll.mjs';
import { serveEmptyPage } from '../bench/serveEmptyPage.mjs';
import { buildForPhone, startPhone } from '../bench/startPhone.mjs';
import { swipe } from '../bench/swipe.mjs';
import { tap } from '../bench/taps.mjs';
import { countEvaluatedBytes, visit } from '../bench/visit.mjs';
import { findChromium } from './findChromium.mjs';
import { buildFolder, buildForBrowser, install, serve } from './start.mjs';

function stop(sentence) {
  console.error(`\n${sentence}\n`);
  process.exit(1);
}

/**
 * Gets both moments from one visit, so the figures for content and picture belong to the same
 * load. Processor times arrive in microseconds and are divided by 1000, because the printing
 * functions expect milliseconds. `browser` is a constant that is set further down, so a call
 * before `openBrowser` has returned would throw.
 */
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

/** The time that the local shop takes to answer, in milliseconds. */
const latency = 200;

/** The phone's script is stored with the web build, so that both can be copied together. */
const phoneScript = (folder) => path.join(folder, 'phone.js');
/**
 * There is one empty app for all builds, always in dist/bench, so compared builds are divided by
 * the same yardstick.
 */
const emptyPhoneScript = phoneScript('dist/bench');
const emptyPhoneStarts = [];

/**
 * A build without a phone script yields an empty record. Its median is then undefined, and
 * `printFigures` leaves the cell blank instead of failing. The empty app starts right before each
 * shop's start, and `phoneTime` later divides by the median of all those starts.
 */
async function startOnPhone(address, folder) {
  const script = phoneScript(folder);
  if (!existsSync(script)) return {};
  emptyPhoneStarts.push(await startPhone(emptyPhoneScript, address, 'firstContent'));
  const { firstView, content } = await startPhone(script, address, 'productTileImage_2');
  return { phoneView: firstView, phoneContent: content };
}

/**
 * Each key is also the word that selects the measure on the command line. `measure` gets the
 * address and the folder of one shop. Without `columns`, it must return a flat record whose names
 * all occur in `figures`; with `columns`, it returns one record for each row, with a figure for
 * each column's key.
 */
const measures = {
  phone: {
    title:
      'A start on a phone, which only interprets what was compiled before; "×" compares with an empty app',
    rounds: 5,
    measure: startOnPhone,
  },
  start: { title: 'A first start', rounds: 5, measure: (address) => start(address) },
  restart: { title: 'A later start', rounds: 5, measure: (address) => start(address, profile) },
  scripts: {
    title: 'Scripts',
    rounds: 1,
    measure: async (address) => ({
      scripts: await countEvaluatedBytes(browser, address, home.content),
    }),
  },
  scroll: {
    title: 'Ten pages of a product listing',
    rounds: 3,
    measure: (address) => scroll(browser, address, listing),
  },
  swipe: {
    title: "A finger on a product's page",
    rounds: 3,
    measure: (address) => swipe(browser, address),
  },
  taps: {
    title:
      'From a touch to the next frame (processor time), to the first request that it needs, and until ' +
      'all is there; "network" is the part of that in which a request was under way',
    rounds: 3,
    columns: { answer: 'frame', asked: 'request', complete: 'complete', network: 'network' },
    measure: (address) => tap(browser, address),
  },
};

/**
 * A word that isn't the name of a measure is taken for a folder, so a mistyped measure ends in the
 * message below.
 */
const named = process.argv.slice(2);
const chosen = named.filter((name) => name in measures);
const folders = named.filter((name) => !(name in measures));
// Runs before the installation and the builds, so that a wrong name costs no waiting.
for (const folder of folders) {
  if (!existsSync(path.join(folder, 'index.html'))) {
    stop(
      `${folder} holds no finished build (a copy of dist/web is one), ` +
        `and is none of the measures: ${Object.keys(measures).join(', ')}.`,
    );
  }
}
await install();
await buildForBrowser();
/**
 * Without a named measure, all are chosen; folders alone don't narrow the choice.
 */
const isChosen = (key) => chosen.length === 0 || chosen.includes(key);
// Only this build's script is made here. An older build takes part in the phone measure only if
// its folder already holds a phone.js.
if (isChosen('phone')) {
  await buildForPhone('index.ts', phoneScript(buildFolder));
  await buildForPhone('bench/emptyPage.tsx', emptyPhoneScript);
}
const empty = await serveEmptyPage();
const shops = [];
// This build comes first, so `results[0]` belongs to it and the columns match the heading that
// `printBuilds` writes.
for (const folder of [buildFolder, ...folders]) {
  const distFolder = path.resolve(folder);
  // Port 0 lets the system pick a free port, so several shops can run at the same time.
  shops.push({ folder, ...(await serve({ port: 0, distFolder, latency })) });
}
const { browser, profile } = await openBrowser(findChromium());

/**
 * Takes an existing figure and never interpolates: of 5 figures, the median is index 2, and of 4
 * it is also index 2, the upper of the middle two. An empty list gives undefined, and `part` must
 * stay below 1.
 */
const quantile = (figures, part) =>
  figures.toSorted((a, b) => a - b)[Math.floor(figures.length * part)];
const median = (figures) => quantile(figures, 0.5);
const emptyVisits = [];
const emptyTimes = () => emptyVisits.map(({ content }) => content.processorTime / 1000);
const times = (figure, yardstick) => `${(figure / yardstick).toFixed(1)} ×`.padStart(8);

const count = (figure) => String(figure).padStart(5);
/**
 * An undefined time becomes eight blanks, so that the columns stay aligned.
 */
const milliseconds = (time) => (time === undefined ? '' : `${time.toFixed(0)} ms`).padStart(8);
const megabytes = (bytes) => `${(bytes / 1e6).toFixed(1)} MB`.padStart(8);
const share = (part) => `${(part * 100).toFixed(0)} %`;
/**
 * The yardstick is computed when a figure is printed, from all visits to the empty page so far.
 * Later measures are therefore compared with a median of more visits than earlier ones.
 */
const time = (figure) => milliseconds(figure) + times(figure, median(emptyTimes()));
const phoneTime = (figure) =>
  milliseconds(figure) + times(figure, median(emptyPhoneStarts.map(({ content }) => content)));
const memory = (bytes) =>
  megabytes(bytes) + times(bytes, median(emptyVisits.map((costs) => costs.memory)));

/** The name and the unit of each figure. The figures of a touch are printed in columns. */
const figures = {
  phoneView: ['script work until the first view', phoneTime],
  phoneContent: ['script work until the first content', phoneTime],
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

const print = (name, cells, width = 24) =>
  console.log(`  ${name.padEnd(42)}${cells.map((cell) => cell.padEnd(width)).join('')}`.trimEnd());

const printBuilds = (width) => {
  if (folders.length > 0) print('', ['this build', ...folders], width);
};

const printFigures = (results) => {
  printBuilds();
  // The first round of this build decides which rows appear. A figure that only another build
  // returns isn't printed.
  for (const name of Object.keys(results[0][0])) {
    const [label, write] = figures[name];
    print(
      label,
      results.map((records) => {
        // The median is taken for each figure separately, so the rows of one build can come from
        // different rounds.
        const figure = median(records.map((record) => record[name]));
        return figure === undefined ? '' : write(figure);
      }),
    );
  }
};

const printColumns = (columns, results) => {
  // Each text takes 10 characters, and 4 more separate the builds: four columns make a width of
  // 44.
  const width = 10 * Object.keys(columns).length + 4;
  const printRow = (name, cells) =>
    print(
      name,
      cells.map((cell) => cell.map((text) => text.padStart(10)).join('')),
      width,
    );
  printBuilds(width);
  printRow(
    '',
    results.map(() => Object.values(columns)),
  );
  for (const name of Object.keys(results[0][0])) {
    // The records are nested here: first the row's name, then the column's key.
    const medianOf = (records) => (column) =>
      milliseconds(median(records.map((record) => record[name][column])));
    printRow(
      name,
      results.map((records) => Object.keys(columns).map(medianOf(records))),
    );
  }
};

// Opens each shop twice before measuring, because Chromium stores a compiled script only after its second
// run.
for (const { address } of [...shops, ...shops]) await start(address, profile);
console.log(
  `\nThe processor is slowed ${slowdown} times, and the shop's answers need ${latency} ms; ` +
    `"×" compares with an empty page's start.`,
);
// The measures run in the order of the object above, whatever the order on the command line.
for (const [key, { title, rounds, columns, measure }] of Object.entries(measures)) {
  if (!isChosen(key)) continue;
  console.log(`\n${title}${rounds > 1 ? ` (medians of ${rounds} rounds)` : ''}`);
  const results = shops.map(() => []);
  for (let round = 0; round < rounds; round += 1) {
    // The empty page is visited in every round of every measure, so that a change in the machine's
    // speed affects the yardstick and the shops alike.
    emptyVisits.push(await visit(browser, empty.address, emptyPage.content));
    // The builds take turns within a round. If one build finished all its rounds first, a slow
    // spell could hit it alone.
    for (const [place, { address, folder }] of shops.entries()) {
      results[place].push(await measure(address, folder));
    }
  }
  if (columns) printColumns(columns, results);
  else printFigures(results);
}

// Checks the load, too: a load that slows all rounds equally doesn't show in the spread.
const spread = (quantile(emptyTimes(), 0.75) - quantile(emptyTimes(), 0.25)) / median(emptyTimes());
/**
 * The second of the three averages covers the last five minutes.
 */
const [, load] = loadavg();
// The spread is the distance between the quartiles, relative to the median: with quartiles of 90
// and 115 ms and a median of 100 ms it is 0.25, which brings the warning.
if (spread > 0.2 || load > cpus().length) {
  console.log(
    `\nDon't trust these figures: the machine was busy (the empty page's time varied by ${share(spread)}, ` +
      `and ${load.toFixed(0)} programs shared ${cpus().length} processors). End other programs and measure again.`,
  );
}

await profile.close();
empty.close();
for (const shop of shops) await shop.close();
