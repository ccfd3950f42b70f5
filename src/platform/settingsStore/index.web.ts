import { fakeCall } from '../fake.web';
import type { SettingsStore } from './contract';

const values = new Map<string, string>();

export const settingsStore: SettingsStore = {
  get: (key) => values.get(key),
  set: fakeCall('settingsStore.set', (key: string, value: string) => void values.set(key, value)),
};
