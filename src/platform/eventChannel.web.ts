import type { Subscription } from './subscription';

/** The browser's version of a phone's event emitters. */
export function createEventChannel<Payloads extends object>() {
  const listeners: { [Name in keyof Payloads]?: Set<(payload: Payloads[Name]) => void> } = {};

  return {
    emit<Name extends keyof Payloads>(name: Name, payload: Payloads[Name]) {
      // Iterates over a copy, because a listener may remove itself or others.
      [...(listeners[name] ?? [])].forEach((listener) => listener(payload));
    },
    addListener<Name extends keyof Payloads>(
      name: Name,
      listener: (payload: Payloads[Name]) => void,
    ): Subscription {
      const ofName = (listeners[name] ??= new Set());
      ofName.add(listener);
      return { remove: () => void ofName.delete(listener) };
    },
  };
}
