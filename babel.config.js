/** The browser runs animations on its only thread: it needs no copy of their code as text for another one. */
const worklets = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
];

module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  return isForBrowser
    ? {
        presets: [['expo/internal/babel-preset', { worklets: false, reanimated: false }]],
        plugins: [worklets],
      }
    : { presets: ['expo/internal/babel-preset'] };
};
