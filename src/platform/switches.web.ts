import type { PermissionName, PermissionState } from './permissions/contract';
import type { PushDeeplink } from './pushNotificationBridge/contract';

/** The simulated phone and its surroundings, as a tester has set them. */
export type Switches = {
  /** The feature flags, under the native shell's own names. */
  flags: { readonly [bridgeKey: string]: unknown };
  remoteConfig: { readonly [key: string]: string };
  permissions: { readonly [Name in PermissionName]?: PermissionState };
  /** -1 not determined, 0 denied, 1 authorized. */
  pushPermission: number;
  country?: string;
  /** A language tag such as "fr-CA". */
  language?: string;
  uses24HourClock?: boolean;
  offline: boolean;
  /** Operations of the fakes that fail until they are removed from this list. */
  failing: readonly string[];
  /** How far the app's clock is ahead of the machine's, in milliseconds. */
  clockAhead: number;
  reducedMotion?: boolean;
  platform: 'android' | 'ios';
  appVersion?: string;
  installer: string;
  crashedBefore: boolean;
  /** A notification or a link that starts the app at the next reload only. */
  startingPush?: PushDeeplink;
  startingLink?: string;
};

const untouched: Switches = {
  flags: {},
  remoteConfig: {},
  permissions: {},
  pushPermission: -1,
  offline: false,
  failing: [],
  clockAhead: 0,
  platform: 'android',
  installer: 'Browser',
  crashedBefore: false,
};

// Separate from the app's own store, so that clearing one doesn't change the other. Lost when the tab is
// closed.
const storeKey = 'korvel-switches';
const store = typeof sessionStorage === 'undefined' ? undefined : sessionStorage;

function load(): Switches {
  try {
    return { ...untouched, ...JSON.parse(store?.getItem(storeKey) ?? '{}') };
  } catch {
    return untouched;
  }
}

let current = load();
const listeners = new Set<(changed: Partial<Switches>) => void>();

function change(next: Switches, changed: Partial<Switches>) {
  current = next;
  store?.setItem(storeKey, JSON.stringify(current));
  listeners.forEach((listener) => listener(changed));
}

export const switches = {
  get current(): Switches {
    return current;
  },
  set: (changed: Partial<Switches>) => change({ ...current, ...changed }, changed),
  reset: () => change(untouched, untouched),
  onChange(listener: (changed: Partial<Switches>) => void) {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  },
};
