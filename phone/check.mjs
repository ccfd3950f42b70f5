// Builds the bundles for both phones, and starts each with all journeys. With names of journeys as arguments,
// it plays only these.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import process from 'node:process';

import { run, serve } from '../scripts/start.mjs';
import { readDeclarations, readNativeNames } from './nativeNames.mjs';
import { servers } from './servers.mjs';

/**
 * The libraries whose native side `phone/*.mjs` plays, in the versions that it was read from. An update may change how
 * a phone behaves, and the journeys wouldn't notice.
 */
const played = {
  '@stripe/stripe-react-native': '0.64.1',
  'expo-network': '56.0.5',
  'react-native': '0.85.3',
  'react-native-gesture-handler': '2.31.2',
  'react-native-permissions': '5.6.2',
  'react-native-webview': '13.16.1',
  'react-native-worklets': '0.8.3',
};

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const updated = Object.keys(played).filter((library) => dependencies[library] !== played[library]);
if (updated.length > 0) {
  console.error(
    `Updated: ${updated.join(', ')}. The phone still plays the old version. Read the native sources again that the ` +
      'comments in phone/*.mjs name, and play what has changed. Then write the new version into phone/check.mjs.',
  );
  process.exit(1);
}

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
