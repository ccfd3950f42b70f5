import { settingsOfBuild } from './settingsOfBuild';

/** Tests run with the local values. In this file's place, a bundle has what `metro.config.js` has written. */
export const builtInSettings = settingsOfBuild('web', {}).values;
