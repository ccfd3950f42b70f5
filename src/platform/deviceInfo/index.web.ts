import Constants from 'expo-constants';

import { fakeRequest } from '../fake.web';
import { switches } from '../switches.web';
import type { DeviceInfo } from './contract';

const idKey = 'korvel-device-id';

function readUniqueId() {
  const store = typeof localStorage === 'undefined' ? undefined : localStorage;
  const known = store?.getItem(idKey);
  if (known) return known;
  const id = `browser-${Math.random().toString(16).slice(2)}`;
  store?.setItem(idKey, id);
  return id;
}

export const deviceInfo: DeviceInfo = {
  get platform() {
    return switches.current.platform;
  },
  uniqueId: readUniqueId(),
  get version() {
    // Unit tests run without an app config.
    return switches.current.appVersion ?? Constants.expoConfig?.version ?? '3.0.0';
  },
  get installer() {
    return switches.current.installer;
  },
  get systemVersion() {
    return switches.current.platform === 'ios' ? '18.5' : '15';
  },
  get apiLevel() {
    return switches.current.platform === 'ios' ? 0 : 35;
  },
  ipAddress: fakeRequest('deviceInfo.ipAddress', () => '192.0.2.1'),
};
