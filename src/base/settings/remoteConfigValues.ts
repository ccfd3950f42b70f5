import { remoteConfig } from '../../platform/remoteConfig';

type ConfigRecord = { readonly [key: string]: unknown };

type RemoteConfigValue = boolean | number | string | ConfigRecord | null | undefined;

const minimumFetchInterval = 60 * 60 * 1000;

/** Remote Config delivers only texts. This turns them into booleans, numbers and objects. */
export function processConfigValue(text: string): RemoteConfigValue {
  if (text === '') return undefined;
  if (text === 'null') return null;
  if (text === 'true' || text === 'false') return text === 'true';
  if (text.trim() !== '' && !Number.isNaN(Number(text))) return Number(text);
  if (!text.startsWith('{')) return text;
  try {
    const parsed: ConfigRecord = JSON.parse(text);
    return parsed;
  } catch {
    return undefined;
  }
}

/** @public */
export async function initRemoteConfig(defaults?: {
  readonly [key: string]: string | number | boolean;
}) {
  if (defaults) await remoteConfig.setDefaults(defaults);
  await remoteConfig.setMinimumFetchInterval(minimumFetchInterval);
  await refreshRemoteConfig();
}

let running: Promise<void> | undefined;

/**
 * Concurrent calls share one fetch. On iOS, Firebase would resolve the later ones at once, before the values
 * have arrived.
 */
export const refreshRemoteConfig = (): Promise<void> =>
  (running ??= remoteConfig.fetchAndActivate().finally(() => (running = undefined)));

export const getAllRemoteConfigFlags = (): { readonly [key: string]: RemoteConfigValue } =>
  Object.fromEntries(
    Object.entries(remoteConfig.getAll()).map(([key, text]) => [key, processConfigValue(text)]),
  );
