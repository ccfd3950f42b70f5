import { readdirSync } from 'node:fs';
import path from 'node:path';

/** The URL of the folder with the bundle in an iOS app. */
export const appFolder = 'file:///KORVEL.app/';

/**
 * Lists the pictures, fonts and films that the running bundle needs but that `folder` lacks. Their names come
 * from React Native's own code in the bundle: paths on iOS, resource names on Android.
 */
export function findMissingFiles(script, folder) {
  const modules = script.split('\n').filter((line) => line.startsWith('__d('));
  const load = (module) => globalThis.__r(Number(/,(\d+),\[[\d,]*\]\);$/.exec(module)[1]));
  const resolver = modules.find((module) => module.includes('addCustomSourceTransformer'));
  const { default: resolve } = load(resolver);
  const names = modules
    .filter((module) => module.includes('.registerAsset({'))
    .map((module) => resolve(load(module)).uri.replace(appFolder, ''));
  if (names.length === 0) throw new Error('The bundle names no picture, so none could be checked');

  const files = readdirSync(folder, { recursive: true });
  const isThere = (name) => files.some((file) => file === name || path.parse(file).name === name);
  return names.filter((name) => !isThere(name));
}
