// One start of a phone's bundle:
// node phone/start.mjs <folder of the bundles> <android|ios> <address of the local shop> <journey>
import { readFileSync } from 'node:fs';
import vm from 'node:vm';

import { findMissingFiles } from './bundledFiles.mjs';
import { journeys } from './journeys.mjs';
import { createPhone } from './phone.mjs';

const [folder, platform, shop, journey] = process.argv.slice(2);
const { exit } = process;
const { log } = console;
const { stored, travel } = journeys[journey];

const phone = createPhone({ platform, stored, shop, shopName: `${platform}-${journey}` });
const { problems, complain, views, see } = phone;
try {
  await phone.resetShop();
  const filename = `${folder}/sourcemaps/${platform === 'ios' ? 'main.jsbundle' : 'index.android.bundle'}`;
  const script = readFileSync(filename, 'utf8');
  phone.run(new vm.Script(script, { filename }));
  await travel({
    platform,
    see,
    seeNoMore: (id) => see(id, false),
    press: async (id) => views.press(await see(id)),
    type: async (id, text) => views.type(await see(id), text),
  });
  for (const file of findMissingFiles(script, `${folder}/${platform}`)) {
    complain(`Not in the folder for ${platform}: ${file}`);
  }
} catch (error) {
  complain(error);
}
log(`${platform}, ${journey}: ${[...problems].join('\n') || 'holds'}`);
exit(problems.size ? 1 : 0);
