import { settingsOfBuild } from './settingsOfBuild';

/** Used by tests only. In a bundle, `metro.config.js` replaces this file with the settings of the build. */
export const builtInSettings = settingsOfBuild('web', {}).values;
