// Starts the app once, in a simulated phone of its own, and prints the script time until the first view and
// the first content: node bench/playStart.mjs <script> <URL of the local shop> <test id of the content>
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import vm from 'node:vm';

import { returning } from '../phone/customers.mjs';
import { readNativeNames } from '../phone/nativeNames.mjs';
import { createPhone } from '../phone/phone.mjs';

const [filename, shop, contentId] = process.argv.slice(2);
const { cpuUsage, exit } = process;
const { log, error } = console;

const { views, problems, ...phone } = createPhone({
  ...{ platform: 'android', names: readNativeNames('android') },
  ...{ stored: { ...returning }, shop, shopName: 'start' },
});
// Not measured: on phones, the native shell fetches this data before the script runs.
const { QuentaBridge: shell } = globalThis.nativeModuleProxy;
await Promise.all([shell.getHomePage(), shell.getFeatureFlags(), shell.getBrowsingCountryCode()]);

// On phones the script is compiled with the app. Here the first start compiles it, and later starts reuse the
// result.
const compiled = `${filename}.compiled`;
const cachedData = existsSync(compiled) ? readFileSync(compiled) : undefined;
const script = new vm.Script(readFileSync(filename, 'utf8'), { filename, cachedData });

const readTime = () => {
  const { user, system } = cpuUsage();
  return (user + system) / 1000;
};
const begin = readTime();
let firstView;
const { completeRoot } = views.renderer;
views.renderer.completeRoot = (root, drawn) => {
  completeRoot(root, drawn);
  const time = readTime() - begin;
  if (drawn.length > 0) firstView ??= time;
  if (!views.find(contentId)) return;
  if (!cachedData) writeFileSync(compiled, script.createCachedData());
  log(JSON.stringify({ firstView, content: time }));
  exit();
};
setTimeout(() => {
  error(`No "${contentId}" on the screen: ${[...problems].join('\n') || views.texts()}`);
  exit(1);
}, 60_000);
phone.run(script);
