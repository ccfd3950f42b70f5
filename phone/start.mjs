// Runs one journey in a phone's bundle that `check.mjs` has built: node phone/start.mjs <folder of the
// bundles> <android|ios> <URL of the local shop> <journey>
import { readFileSync } from 'node:fs';
import vm from 'node:vm';

import { findMissingFiles } from './bundledFiles.mjs';
import { createPhone } from './phone.mjs';

const [folder, platform, shop, name] = process.argv.slice(2);
const { exit } = process;
const { log } = console;
const file = `phone/journeys/${name}.mjs`;
const { journey } = await import(`../${file}`);
const { stored, customer, travel, ...start } = journey;

const shopName = `${platform}-${name}`;
const names = JSON.parse(readFileSync(`${folder}/${platform}.json`, 'utf8'));
const phone = createPhone({ platform, names, stored: { ...stored }, ...start, shop, shopName });
const { problems, complain, hands } = phone;
try {
  await phone.resetShop();
  if (customer) await phone.logIn(customer);
  const filename = `${folder}/sourcemaps/${platform === 'ios' ? 'main.jsbundle' : 'index.android.bundle'}`;
  const script = readFileSync(filename, 'utf8');
  phone.run(new vm.Script(script, { filename }));
  await travel(hands);
  for (const { operation } of phone.brokenConnections) {
    complain(`No request has met the broken connection: ${operation}`);
  }
  for (const report of await phone.findLeaks())
    complain(`A stranger reads of a customer: ${report}`);
  for (const missing of findMissingFiles(script, `${folder}/${platform}`)) {
    complain(`Not in the folder for ${platform}: ${missing}`);
  }
} catch (error) {
  complain(error);
}
log(`${platform}, ${file}: ${[...problems].join('\n') || 'holds'}`);
exit(problems.size ? 1 : 0);
