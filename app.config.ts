import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withMainActivity,
  withMainApplication,
} from 'expo/config-plugins';

import { version } from './package.json';
import en from './src/i18n/catalogues/en.json';
import fr from './src/i18n/catalogues/fr.json';
import ja from './src/i18n/catalogues/ja.json';
import ko from './src/i18n/catalogues/ko.json';
import zh from './src/i18n/catalogues/zh.json';

// These functions change the native projects that `expo prebuild` generates. Each leaves a project alone that it
// has changed before.

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;

type KotlinFile = Parameters<Parameters<typeof withMainActivity>[1]>[0];

/** Adds a line of Kotlin after the line `anchor`. */
function addLineAfter(anchor: string, line: string, { modResults: file }: KotlinFile) {
  if (file.contents.includes(line)) return;
  if (!file.contents.includes(anchor)) throw new Error(`${file.path} lacks "${anchor}"`);
  file.contents = file.contents.replace(anchor, `${anchor}\n${line}`);
}

/** Copies a file of `native/android` beside another Kotlin file of the project. */
function copyBeside({ modResults, modRequest, android }: KotlinFile, name: string) {
  const code = readFileSync(path.join(modRequest.projectRoot, 'native', 'android', name), 'utf8');
  const copy = path.join(path.dirname(modResults.path), name);
  writeFileSync(copy, `package ${android?.package}\n\n${code}`);
}

/** The app has no dark mode: its alerts and system buttons stay light on a phone in dark mode, too. */
const withLightTheme = (project: ExpoConfig): ExpoConfig =>
  withAndroidStyles(project, (styles) => {
    const theme = styles.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The generated project has no "AppTheme"');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return styles;
  });

/**
 * Declares the URL schemes of other apps, because Android hides apps whose schemes this app doesn't declare.
 */
const withOutsideSchemes = (project: ExpoConfig): ExpoConfig =>
  withAndroidManifest(project, (changed) => {
    const { manifest } = changed.modResults;
    if (JSON.stringify(manifest.queries).includes('alipays')) return changed;
    const intent = ['tel', 'mailto', 'alipays'].map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...manifest.queries, { intent }];
    return changed;
  });

/** Android's HTTP client no longer repeats a mutation by itself, and notices dead connections. */
const withHttpClient = (project: ExpoConfig): ExpoConfig =>
  withMainApplication(project, (changed) => {
    copyBeside(changed, 'HttpClient.kt');
    addLineAfter('    super.onCreate()', '    setUpHttpClient()', changed);
    return changed;
  });

/** Moves the icon from `MainActivity` to `LaunchActivity`. */
const withIconOfLaunchActivity = (project: ExpoConfig): ExpoConfig =>
  withAndroidManifest(project, (changed) => {
    const main = getMainActivityOrThrow(changed.modResults);
    const filters = main['intent-filter'] ?? [];
    const icon = filters.find(({ action }) =>
      action?.some(({ $ }) => $['android:name'] === 'android.intent.action.MAIN'),
    );
    if (!icon) return changed;
    main['intent-filter'] = filters.filter((filter) => filter !== icon);
    getMainApplicationOrThrow(changed.modResults).activity?.push({
      $: {
        'android:name': '.LaunchActivity',
        'android:exported': 'true',
        'android:screenOrientation': main.$['android:screenOrientation'],
        'android:theme': main.$['android:theme'],
      },
      'intent-filter': [icon],
    });
    return changed;
  });

/** A payment's page stays open if the customer goes to their bank's app and returns by the app's icon. */
const withLastingPaymentPages = (project: ExpoConfig): ExpoConfig =>
  withMainActivity(withIconOfLaunchActivity(project), (changed) => {
    copyBeside(changed, 'LaunchActivity.kt');
    // "Back" on the first screen puts the app into the background. Android itself does so only for the
    // activity that has the icon.
    const onBack = '  override fun invokeDefaultOnBackPressed() {';
    addLineAfter(onBack, '      if (moveTaskToBack(true)) return', changed);
    return changed;
  });

/** The app's languages, by their names on iOS. Without them, an iPhone shows its own texts in English. */
const catalogues = { en, fr, ja, ko, 'zh-Hans': zh };

type Texts = Record<'appTracking' | 'locationService', { descriptionText: string }>;

/** The reasons that an iPhone shows when it asks for a permission. */
const permissionTexts = ({ appTracking, locationService }: Texts) => ({
  NSLocationWhenInUseUsageDescription: locationService.descriptionText,
  NSUserTrackingUsageDescription: appTracking.descriptionText.trim(),
});

const config: ExpoConfig = {
  name: 'korvel',
  slug: 'korvel',
  scheme: 'korvel',
  version,
  orientation: 'portrait',
  platforms: ['ios', 'android', 'web'],
  // `android` and `ios` are for the native projects that `expo prebuild` generates.
  android: {
    package: 'example.korvel',
    // No backups, because the app's storage contains personal data, such as the customer's e-mail address.
    allowBackup: false,
    permissions: ['ACCESS_COARSE_LOCATION', 'POST_NOTIFICATIONS'],
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
  },
  ios: {
    bundleIdentifier: 'example.korvel',
    userInterfaceStyle: 'light',
    infoPlist: {
      LSApplicationQueriesSchemes: ['korvel', 'alipays', 'alipay'],
      ...permissionTexts(en),
    },
  },
  locales: Object.fromEntries(
    Object.entries(catalogues).map(([language, texts]) => [
      language,
      { ios: permissionTexts(texts) },
    ]),
  ),
  plugins: [
    // Also lets the running app notice a new phone language on Android, which would otherwise restart it.
    ['expo-localization', { supportedLocales: { ios: Object.keys(catalogues) } }],
    [
      'react-native-permissions',
      { iosPermissions: ['AppTrackingTransparency', 'LocationWhenInUse'] },
    ],
  ],
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  // Without this, Expo would take `src/app` for the routes of Expo Router.
  extra: { router: { root: 'app' } },
};

export default [withLightTheme, withOutsideSchemes, withHttpClient, withLastingPaymentPages].reduce(
  (project, change) => change(project),
  config,
);
