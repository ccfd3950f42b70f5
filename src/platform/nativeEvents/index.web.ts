import { createEventChannel } from '../eventChannel.web';
import { fakeCall } from '../fake.web';
import type { NativeEvents } from './contract';

const channel = createEventChannel<{ [name: string]: unknown }>();

export const nativeEvents: NativeEvents = {
  emit: fakeCall('nativeEvents.emit', (name: string, payload?: unknown) =>
    channel.emit(name, payload),
  ),
  addListener: channel.addListener,
};
