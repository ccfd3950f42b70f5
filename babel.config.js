/**
 * On phones, animations run on a second thread, which gets their code as text. Browsers don't need this text.
 */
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
