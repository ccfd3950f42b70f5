const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDatadogExpoConfig } = require('@datadog/mobile-react-native/metro');
require('tsx/cjs'); // lets this file read the app's own TypeScript

const { settingsOfBuild } = require('./src/base/settings/settingsOfBuild.ts');

// Expo's configuration. It also writes an id into each phone's bundle: by this id, monitoring finds the source
// map of an error.
const config = getDatadogExpoConfig(__dirname);

// The settings are a module of the bundle. Metro's cache notices another file, but not another environment:
// so each set of values has a file of its own, named by its hash. Builds that run at the same time don't mix.
// The file is written before Metro looks for files.
const settingsFolder = path.join(__dirname, '.cache', 'settings');
mkdirSync(settingsFolder, { recursive: true });
const settingsModules = Object.fromEntries(
  ['android', 'ios', 'web'].map((platform) => {
    const { values, missing } = settingsOfBuild(platform, process.env);
    const text = JSON.stringify({ builtInSettings: values });
    const name = createHash('sha1').update(text).digest('hex');
    const filePath = path.join(settingsFolder, `${name}.json`);
    if (!existsSync(filePath)) writeFileSync(filePath, text);
    return [platform, { filePath, missing }];
  }),
);

// With `inlineRequires`, a module is evaluated when it is first used, not when it is imported: a start needs
// only half of them. The files below load their imports at once. `index.ts` and `App.tsx` import in a fixed
// order, so that the launch marks are right. The others are screens that are preloaded while the customer looks
// at another one: a tap then needn't wait for their modules.
const loadingAtOnce =
  /^(index\.ts|src\/app\/App\.tsx|src\/features\/(account|bag|listing|orders|product|search)\/.+)$/;
// Metro tests with `in` whether a file is in this list.
const blockList = new Proxy(
  {},
  {
    has: (_, file) => loadingAtOnce.test(path.relative(__dirname, file).replaceAll(path.sep, '/')),
  },
);
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList } },
});

// These packages have one build for `import` and another for `require`, and the app's dependencies use both.
// All get the first one: two builds would each have a state of their own.
const withTwoBuilds = /^(@apollo\/client|date-fns|react-hook-form|rxjs)(\/|$)/;
config.resolver.resolveRequest = (context, name, platform) => {
  // Metro's own requests have no platform.
  const { filePath, missing } = settingsModules[platform] ?? settingsModules.web;
  if (missing.length > 0) {
    throw new Error(`A phone needs the full URLs of its servers: set ${missing.join(' and ')}.`);
  }
  if (name === './builtInSettings') return { type: 'sourceFile', filePath };
  const isESMImport = context.isESMImport || withTwoBuilds.test(name);
  return context.resolveRequest({ ...context, isESMImport }, name, platform);
};

// `npm run dev`: Metro serves the local shop as well, on the same port.
if (process.env.KORVEL_LIVE) {
  const { createLocalShopHandler } = require('./local/localShopHandler.ts');
  const shop = createLocalShopHandler();
  config.server.enhanceMiddleware = (metro) => (request, response, next) =>
    shop(request, response, () => metro(request, response, next));
}

module.exports = config;
