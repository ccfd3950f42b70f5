const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module is evaluated when it is first used, not when somebody imports it: a start needs only
// half of them. These two load their imports at once and in order, which the launch marks tell.
const loadingAtOnce = ['index.ts', 'src/app/App.tsx'];
const blockList = Object.fromEntries(
  loadingAtOnce.map((file) => [path.join(__dirname, file), true]),
);
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList } },
});

// These have one build for "import" and another for "require", and packages ask for both. Everybody gets
// the first, or the app would hold two, each with a state of its own.
const withTwoBuilds = /^(@apollo\/client|date-fns|react-hook-form|rxjs)(\/|$)/;
config.resolver.resolveRequest = (context, name, platform) => {
  const isESMImport = context.isESMImport || withTwoBuilds.test(name);
  return context.resolveRequest({ ...context, isESMImport }, name, platform);
};

// Live reload brings the local shop along on the bundler's own port.
if (process.env.KORVEL_LIVE) {
  require('tsx/cjs');
  const { createLocalShopHandler } = require('./local/localShopHandler.ts');
  const shop = createLocalShopHandler();
  config.server.enhanceMiddleware = (metro) => (request, response, next) =>
    shop(request, response, () => metro(request, response, next));
}

module.exports = config;
