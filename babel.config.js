/**
 * Compiles animation functions. `omitNativeOnlyData` leaves out their code as text: only phones need it, to
 * run animations on a second thread.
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
