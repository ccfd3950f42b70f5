import { isFeatureFlagName, toBridgeName } from '../base/settings/featureFlagTable';
import { applePaySheet } from './applePayManagers/index.web';
import { answerNext, failing, failNext, forgetNextAnswers } from './fake.web';
import { incomingEvents } from './incomingEvents.web';
import { leaveApp, returnToApp } from './pageVisibility.web';
import type { PermissionName, PermissionState } from './permissions/contract';
import { emulatePhoneNetwork, controlLocalShop } from './phoneNetwork.web';
import type { PushDeeplink } from './pushNotificationBridge/contract';
import { record } from './record';
import { overrideReducedMotion } from './reducedMotion.web';
import { switches } from './switches.web';

overrideReducedMotion();
emulatePhoneNetwork();

function bridgeNameOf(flag: string) {
  if (!isFeatureFlagName(flag)) throw new Error(`The app has no flag "${flag}"`);
  return toBridgeName(flag);
}

const restart = () => globalThis.location.reload();

async function moveClock(time?: string | number | Date) {
  const clockAhead = time === undefined ? 0 : new Date(time).getTime() - Date.now();
  if (Number.isNaN(clockAhead)) throw new Error(`${String(time)} is no time`);
  switches.set({ clockAhead });
  await controlLocalShop('clock', 'POST', time === undefined ? {} : { ahead: clockAhead });
}

/** Fills the app's stores as an earlier start would have done, and restarts the app. */
async function store(what: string) {
  const values = Object.entries(Object(await controlLocalShop(what)));
  for (const [key, value] of values) localStorage.setItem(key, JSON.stringify(value));
  restart();
}

/** The console commands for testers. local/SWITCHES.md describes them. */
const switchboard = {
  flag(name: string, value: unknown) {
    const delivered = typeof value === 'object' ? JSON.stringify(value) : value;
    switches.set({ flags: { ...switches.current.flags, [bridgeNameOf(name)]: delivered } });
  },
  remoteConfig: (key: string, value: unknown) =>
    switches.set({ remoteConfig: { ...switches.current.remoteConfig, [key]: String(value) } }),
  country: (country: string) => switches.set({ country }),
  language(language: string) {
    switches.set({ language });
    // The app reads the device's language when it returns to the foreground.
    leaveApp();
    returnToApp();
  },
  uses24HourClock: (uses24HourClock: boolean) => switches.set({ uses24HourClock }),
  offline: (offline = true) => switches.set({ offline }),
  clock: moveClock,
  leaveApp,
  returnToApp,

  push: (push: PushDeeplink) => incomingEvents.emit('push_with_deeplink', push),
  link: (link: string) => incomingEvents.emit('link', link),
  endWebPages: () => incomingEvents.emit('pages lost', undefined),
  dismissApplePay: () => applePaySheet.emit('dismissed', undefined),
  startWithPush(startingPush: PushDeeplink) {
    switches.set({ startingPush });
    restart();
  },
  startWithLink(startingLink: string) {
    switches.set({ startingLink });
    restart();
  },
  reducedMotion(reducedMotion: boolean) {
    switches.set({ reducedMotion });
    restart();
  },
  appVersion(appVersion: string) {
    switches.set({ appVersion });
    restart();
  },
  platform(platform: 'android' | 'ios') {
    switches.set({ platform });
    restart();
  },
  permission: (name: PermissionName, state: PermissionState) =>
    switches.set({ permissions: { ...switches.current.permissions, [name]: state } }),
  pushPermission: (pushPermission: number) => switches.set({ pushPermission }),

  login: (email = 'mina@korvel.example') =>
    store(`stored-login?email=${encodeURIComponent(email)}`),
  savedFilters: () =>
    store(`stored-filters?customerId=${localStorage.getItem('keyValueStore/customerId') ?? 0}`),

  answerNext,
  failNext,
  failing,
  server: {
    answerNext: (answers: object) => controlLocalShop('next-answers', 'POST', answers),
    release: (operation?: string) => controlLocalShop('release', 'POST', { operation }),
    endSessions: () => controlLocalShop('end-sessions', 'POST'),
    requests: (operation?: string) =>
      controlLocalShop(
        operation ? `requests?operation=${encodeURIComponent(operation)}` : 'requests',
      ),
    sales: (times: object) => controlLocalShop('sales', 'POST', times),
    set: (settings: object) => controlLocalShop('settings', 'POST', settings),
    customer: (email: string) => controlLocalShop(`customer?email=${encodeURIComponent(email)}`),
    reset: () => controlLocalShop('reset', 'POST'),
  },
  record,
  /** The current state of the simulated phone. */
  switches: () => switches.current,
  reset() {
    switches.reset();
    forgetNextAnswers();
    restart();
  },
};

declare global {
  var korvel: typeof switchboard | undefined;
}

globalThis.korvel = switchboard;
