import type { Subscription } from '../subscription';

/** The events that JavaScript and the native shell share. Every listener for a name gets each event. */
export type NativeEvents = {
  emit(name: string, payload?: unknown): void;
  addListener(name: string, listener: (payload: unknown) => void): Subscription;
};
