// Builds the bundles for both phones, and starts each with all journeys.
import { writeFileSync } from 'node:fs';

import { run, serve } from '../scripts/start.mjs';
import { journeys } from './journeys.mjs';
import { readNativeNames } from './nativeNames.mjs';
import { servers } from './servers.mjs';

const folder = 'dist/played';

const node = (...args) => run(process.execPath, args, servers);

if ((await node('scripts/bundlePhones.mjs', folder)) !== 0) process.exit(1);
const platforms = ['android', 'ios'];
for (const platform of platforms) {
  writeFileSync(`${folder}/${platform}.json`, JSON.stringify(readNativeNames(platform)));
}
const shop = await serve({ port: 0 });
const starts = platforms.flatMap((platform) =>
  Object.keys(journeys).map((journey) =>
    node('phone/start.mjs', folder, platform, shop.address, journey),
  ),
);
const codes = await Promise.all(starts);
process.exit(Math.max(...codes));
