import { createEventChannel } from '../eventChannel.web';
import { recorded } from '../standIn.web';
import type { NativeEvents } from './contract';

const channel = createEventChannel<{ [name: string]: unknown }>();

export const nativeEvents: NativeEvents = {
  emit: recorded('nativeEvents.emit', (name: string, payload?: unknown) =>
    channel.emit(name, payload),
  ),
  addListener: channel.addListener,
};
