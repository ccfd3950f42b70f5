const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { getDatadogExpoConfig } = require('@datadog/mobile-react-native/metro');
require('tsx/cjs'); // lets this file read the app's own TypeScript

const { settingsOfBuild } = require('./src/base/settings/settingsOfBuild.ts');

// Expo's own, and a mark in each phones' bundle by which monitoring finds the source map of an error.
const config = getDatadogExpoConfig(__dirname);

// A bundle holds its settings as a module, written before the bundler looks for files: its cache notices
// another file, but not another environment. The name keeps apart what is built at the same time.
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

// A module is evaluated when it is first used, not when somebody imports it: a start needs only
// half of them. These load their imports at once: the first two in order, which the launch marks tell, and
// the screens that are fetched while the customer looks at another one, so that a touch needn't wait.
const loadingAtOnce =
  /^(index\.ts|src\/app\/App\.tsx|src\/features\/(account|bag|listing|orders|product|search)\/.+)$/;
// The bundler looks a file up with `in`.
const blockList = new Proxy(
  {},
  {
    has: (_, file) => loadingAtOnce.test(path.relative(__dirname, file).replaceAll(path.sep, '/')),
  },
);
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList } },
});

// These have one build for "import" and another for "require", and packages ask for both. Everybody gets
// the first, or the app would hold two, each with a state of its own.
const withTwoBuilds = /^(@apollo\/client|date-fns|react-hook-form|rxjs)(\/|$)/;
config.resolver.resolveRequest = (context, name, platform) => {
  // Requests for no platform in particular are the bundler's own.
  const { filePath, missing } = settingsModules[platform] ?? settingsModules.web;
  if (missing.length > 0) {
    throw new Error(
      `A phone needs the full addresses of its servers: set ${missing.join(' and ')}.`,
    );
  }
  if (name === './builtInSettings') return { type: 'sourceFile', filePath };
  const isESMImport = context.isESMImport || withTwoBuilds.test(name);
  return context.resolveRequest({ ...context, isESMImport }, name, platform);
};

// Live reload brings the local shop along on the bundler's own port.
if (process.env.KORVEL_LIVE) {
  const { createLocalShopHandler } = require('./local/localShopHandler.ts');
  const shop = createLocalShopHandler();
  config.server.enhanceMiddleware = (metro) => (request, response, next) =>
    shop(request, response, () => metro(request, response, next));
}

module.exports = config;
