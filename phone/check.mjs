// Builds the bundles for both phones, and starts each with all journeys. With names of journeys as arguments,
// it plays only these.
import { readdirSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import process from 'node:process';

import { run, serve } from '../scripts/start.mjs';
import { readDeclarations, readNativeNames } from './nativeNames.mjs';
import { servers } from './servers.mjs';

const folder = 'dist/played';

const node = (...args) => run(process.execPath, args, servers);

if ((await node('scripts/bundlePhones.mjs', folder)) !== 0) process.exit(1);
const platforms = ['android', 'ios'];
const declared = readDeclarations();
for (const platform of platforms) {
  const names = { ...readNativeNames(platform), declared: declared[platform] };
  writeFileSync(`${folder}/${platform}.json`, JSON.stringify(names));
}
const shop = await serve({ port: 0 });
const chosen = process.argv.slice(2);
const journeys = readdirSync('phone/journeys').map((file) => path.parse(file).name);
const starts = (chosen.length > 0 ? chosen : journeys).flatMap((journey) =>
  platforms.map((platform) => ['phone/start.mjs', folder, platform, shop.address, journey]),
);

let worst = 0;
/** Plays one start after another, until none is left. */
async function play() {
  for (let start = starts.shift(); start; start = starts.shift()) {
    worst = Math.max(worst, await node(...start));
  }
}
// Journeys mostly wait, so there are more than processors. Too many would slow each other down, until one waits in
// vain.
await Promise.all(Array.from({ length: 2 * availableParallelism() }, play));
process.exit(worst);
