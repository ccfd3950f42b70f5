import type { BackKey } from './contract';

let listeners: (() => boolean)[] = [];

export const backKey: BackKey = {
  addListener(listener) {
    listeners = [listener, ...listeners];
    return {
      remove() {
        listeners = listeners.filter((other) => other !== listener);
      },
    };
  },
};

/** The browser's back button stands in for the key. */
export const pressBackKey = (): boolean => listeners.some((listener) => listener());
