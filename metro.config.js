const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDatadogExpoConfig } = require('@datadog/mobile-react-native/metro');
require('tsx/cjs'); // lets this file read the app's own TypeScript

const { settingsOfBuild } = require('./src/base/settings/settingsOfBuild.ts');

// Expo's configuration. Datadog also adds an id to each phone's bundle, to find the source map of an error.
const config = getDatadogExpoConfig(__dirname);

// The app imports its settings from a JSON file, which is named by a hash of its content. Metro's cache
// ignores environment variables, so other settings need another file name. The file must exist before Metro
// looks for files.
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

// With `inlineRequires`, a module loads when it is first used, so a start evaluates only half of the modules.
// The files below are exceptions, which load their imports at once:
// - `index.ts` and `App.tsx`, because the launch marks depend on the order of their imports
// - screens that the app preloads, so that a tap needn't wait for their modules
const loadingAtOnce =
  /^(index\.ts|src\/app\/App\.tsx|src\/features\/(account|bag|listing|orders|product|search)\/.+)$/;
// A proxy, because Metro tests with `in` whether the list contains a file.
const blockList = new Proxy(
  {},
  {
    has: (_, file) => loadingAtOnce.test(path.relative(__dirname, file).replaceAll(path.sep, '/')),
  },
);
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    // After an edit, an old component would load a new context before React has updated its provider.
    inlineRequires: process.env.KORVEL_LIVE ? false : { blockList },
  },
});

// A polyfill, because Expo reads this variable before any module of the app runs.
const { getPolyfills } = config.serializer;
config.serializer.getPolyfills = (options) => [
  ...getPolyfills(options),
  path.join(__dirname, 'src', 'platform', 'fetch.polyfill.ts'),
];

// These packages have one build for `import` and another for `require`. All code gets the first one, because
// two builds in one app wouldn't share their state.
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
