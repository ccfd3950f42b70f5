import { settingKeys, type Setting } from './settingKeys';

type Environment = { readonly [key: string]: string | undefined };

const isAddress = (text: string) => /^https?:\/\/\w/.test(text);

/** `values` holds the settings of a build for this platform, `missing` the keys that it must still set. */
export function settingsOfBuild(platform: string, environment: Environment) {
  const values: { [key: string]: string } = {};
  const missing: string[] = [];
  for (const [key, { localDefault, onPhones }] of Object.entries<Setting>(settingKeys)) {
    const isOther = platform !== 'web' && onPhones !== undefined;
    const value = environment[key] ?? (isOther ? '' : localDefault);
    values[key] = value;
    // In a browser, a path is enough. A phone needs the full URL.
    if (isOther && onPhones === 'needed' && !isAddress(value)) missing.push(key);
  }
  return { values, missing };
}
