import { DeviceEventEmitter } from 'react-native';

import type { Subscription } from './subscription';

/** App-wide events, for senders and listeners that don't import each other. */
export const createDeviceEvents = <Payloads extends Record<string, unknown>>() => ({
  /** Calls all listeners before it returns, in the order in which they were added. */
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
