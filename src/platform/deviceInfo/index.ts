import { Platform } from 'react-native';
import Device from 'react-native-device-info';

import type { DeviceInfo } from './contract';

const platform = Platform.OS === 'ios' ? 'ios' : 'android';

const unknownAddresses = ['0.0.0.0', 'unknown'];

export const deviceInfo: DeviceInfo = {
  platform,
  uniqueId: Device.getUniqueIdSync(),
  version: Device.getVersion(),
  installer: Device.getInstallerPackageNameSync(),
  systemVersion: Device.getSystemVersion(),
  apiLevel: platform === 'android' ? Device.getApiLevelSync() : 0,
  async ipAddress() {
    const address = await Device.getIpAddress();
    // The library knows only the address of a Wi-Fi connection.
    if (unknownAddresses.includes(address)) throw new Error('This connection shows no address');
    return address;
  },
};
