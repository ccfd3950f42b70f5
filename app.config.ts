import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest, withAndroidStyles } from 'expo/config-plugins';

import { version } from './package.json';

/** A light shop has light alerts and buttons, on a phone in dark mode, too. */
const withLightTheme = (project: ExpoConfig): ExpoConfig =>
  withAndroidStyles(project, (styles) => {
    const theme = styles.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The written project has no "AppTheme"');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return styles;
  });

/** Phones open, and even know of, only those apps whose schemes are declared. */
const withOutsideSchemes = (project: ExpoConfig): ExpoConfig =>
  withAndroidManifest(project, (changed) => {
    const { manifest } = changed.modResults;
    const intent = ['tel', 'mailto', 'alipays'].map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...manifest.queries, { intent }];
    return changed;
  });

const config: ExpoConfig = {
  name: 'korvel',
  slug: 'korvel',
  scheme: 'korvel',
  version,
  orientation: 'portrait',
  platforms: ['ios', 'android', 'web'],
  // For native projects that Expo writes.
  android: {
    package: 'example.korvel',
    // The store holds an e-mail address, the customer's id, searches, and the addresses of pending payments.
    allowBackup: false,
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
  },
  ios: {
    bundleIdentifier: 'example.korvel',
    userInterfaceStyle: 'light',
    infoPlist: { LSApplicationQueriesSchemes: ['korvel', 'alipays', 'alipay'] },
  },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  // Unnamed, `src/app` would count as the folder of Expo's own router.
  extra: { router: { root: 'app' } },
};

export default withOutsideSchemes(withLightTheme(config));
