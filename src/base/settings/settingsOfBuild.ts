import { settingKeys, type Setting } from './settingKeys';

type Environment = { readonly [key: string]: string | undefined };

const isAddress = (text: string) => /^https?:\/\/\w/.test(text);

/** The settings that a build for this platform carries, and those that it can't do without and wasn't given. */
export function settingsOfBuild(platform: string, environment: Environment) {
  const values: { [key: string]: string } = {};
  const missing: string[] = [];
  for (const [key, { localDefault, onPhones }] of Object.entries<Setting>(settingKeys)) {
    const isOther = platform !== 'web' && onPhones !== undefined;
    const value = environment[key] ?? (isOther ? '' : localDefault);
    values[key] = value;
    // A phone has no address of its own to which a path could belong.
    if (isOther && onPhones === 'needed' && !isAddress(value)) missing.push(key);
  }
  return { values, missing };
}
