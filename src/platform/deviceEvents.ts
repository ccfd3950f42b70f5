import { DeviceEventEmitter } from 'react-native';

import type { Subscription } from './subscription';

/** Events through the whole app, for senders and listeners that don't know one another. */
export const createDeviceEvents = <Payloads extends Record<string, unknown>>() => ({
  /** Every listener has heard it when this returns, in the order in which they came. */
  emit<Name extends keyof Payloads & string>(name: Name, payload: Payloads[Name]): void {
    DeviceEventEmitter.emit(name, payload);
  },
  addListener<Name extends keyof Payloads & string>(
    name: Name,
    listener: (payload: Payloads[Name]) => void,
  ): Subscription {
    return DeviceEventEmitter.addListener(name, listener);
  },
});
