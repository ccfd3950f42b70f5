import { recorded } from '../standIn.web';
import type { SettingsStore } from './contract';

const values = new Map<string, string>();

export const settingsStore: SettingsStore = {
  get: (key) => values.get(key),
  set: recorded('settingsStore.set', (key: string, value: string) => void values.set(key, value)),
};
