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

/** Called for the browser's back button. Returns true if a listener has acted. */
export const pressBackKey = (): boolean => listeners.some((listener) => listener());
