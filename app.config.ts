import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';

const config: ExpoConfig = {
  name: 'korvel',
  slug: 'korvel',
  scheme: 'korvel',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  // For native projects that Expo writes.
  android: { package: 'example.korvel' },
  ios: { bundleIdentifier: 'example.korvel' },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
};

export default config;
