// The parts of the phone outside the app's own views: permissions, links, the connection, the phone's
// language, other apps, and Android's back key.
import { wait } from './clock.mjs';

const schemeOf = (url) => url.split(':', 1)[0].toLowerCase();

/** Without these texts in its property list, iOS ends an app that asks for the permission. */
const usages = {
  'ios.permission.LOCATION_WHEN_IN_USE': 'NSLocationWhenInUseUsageDescription',
  'ios.permission.APP_TRACKING_TRANSPARENCY': 'NSUserTrackingUsageDescription',
};

/** The script's time to react before the phone goes on, in milliseconds. */
const REACTION_TIME = 50;

/**
 * `emit` sends an event to the script. `link` is the URL that has started the app. `declared` is what the
 * generated native project declares. `sleep` lets time pass while nothing of the app runs.
 */
export function createSystem({
  platform,
  declared = [],
  link = null,
  emit,
  clock,
  sleep,
  complain,
}) {
  const isPhoneOfApple = platform === 'ios';
  /** The permission dialog that is open. */
  let question;
  /** The answers to permission dialogs. Android counts the refusals. */
  const allowed = {};
  const refusals = {};
  let isConnected = true;
  let onConnection;
  let language = 'en';
  /** The URL schemes that the apps on this phone open. */
  const installed = new Set(['http', 'https', 'tel', 'mailto', 'korvel', 'alipays']);
  /** The URLs that the app has asked the system to open. */
  const opened = [];

  let state = 'active';
  function reportState(next) {
    state = next;
    emit('appStateDidChange', { app_state: next });
  }
  const reportFocus = (hasFocus) => isPhoneOfApple || emit('appStateFocusChange', hasFocus);

  /**
   * Runs `act` while the app is in the background, and lets `time` pass there. The order of the events is that of
   * `RCTAppState.mm` and `AppStateModule.kt`. That an iPhone stops the app at once is a simplification: it waits
   * some seconds.
   */
  async function doOutside(act, time = 0) {
    if (isPhoneOfApple) reportState('inactive');
    reportState('background');
    reportFocus(false);
    clock.stop();
    await wait(REACTION_TIME);
    if (time > 0) await sleep(time);
    await act();
    // On iOS, the timers run again before the app is active.
    if (isPhoneOfApple) clock.start();
    await wait(REACTION_TIME);
    reportState('active');
    reportFocus(true);
    if (!isPhoneOfApple) clock.start();
  }

  /** Opens the dialog. It makes the app inactive on iOS. On Android, it is another activity. */
  async function askPermission(name) {
    reportState(isPhoneOfApple ? 'inactive' : 'background');
    if (!isPhoneOfApple) clock.stop();
    const isAllowed = await new Promise((answer) => {
      question = { name, answer };
    });
    reportState('active');
    if (!isPhoneOfApple) clock.start();
    return isAllowed;
  }

  /** iOS asks once, Android until the second refusal. */
  async function requestPermission(name) {
    if (!allowed[name] && (refusals[name] ?? 0) < (isPhoneOfApple ? 1 : 2)) {
      allowed[name] = await askPermission(name);
      if (!allowed[name]) refusals[name] = (refusals[name] ?? 0) + 1;
    }
    if (allowed[name]) return 'granted';
    return isPhoneOfApple || refusals[name] > 1 ? 'blocked' : 'denied';
  }

  /** What react-native-permissions answers: `RNPermissionsModuleImpl.kt` and `RNPermissions.mm`. */
  const permissions = {
    /** Android knows only whether the permission is granted. */
    async check(name) {
      if (allowed[name]) return 'granted';
      return isPhoneOfApple && refusals[name] ? 'blocked' : 'denied';
    },
    request(name) {
      const declaration = usages[name] ?? name;
      if (!declared.includes(declaration)) complain(`The project doesn't declare ${declaration}`);
      return requestPermission(name);
    },
  };

  /** What the native shell answers about notifications. */
  const notifications = {
    hasPermission: async () => Number(allowed.notifications ?? -1),
    requestPushNotificationsPermission: async () =>
      (await requestPermission('notifications')) === 'granted',
  };

  const emitLink = (url) => emit('url', { url });

  /** By `IntentModule.kt` and `RCTLinkingManager.mm`. */
  const links = {
    getInitialURL: async () => link,
    async canOpenURL(url) {
      const scheme = schemeOf(url);
      // Who declares "https" sees the browsers, which also open "http".
      const isDeclared = declared.includes(scheme.replace(/^http$/, 'https'));
      if (!isPhoneOfApple) return isDeclared && installed.has(scheme);
      if (scheme.startsWith('http')) return true;
      if (isDeclared) return installed.has(scheme);
      throw new Error(`Unable to open URL: ${url}. Add ${scheme} to LSApplicationQueriesSchemes`);
    },
    /** No app accepts an "intent:" URL as it is. */
    async openURL(url) {
      if (!installed.has(schemeOf(url))) throw new Error(`Could not open URL '${url}'`);
      opened.push(url);
      void doOutside(() => schemeOf(url) === 'korvel' && emitLink(url));
      return true;
    },
  };

  const modules = {
    LinkingManager: links,
    IntentAndroid: links,
    RNPermissions: permissions,
    ExpoNetwork: {
      getNetworkStateAsync: async () => ({ isConnected }),
      addListener: (_event, listener) => {
        onConnection = listener;
        return { remove() {} };
      },
    },
    ExpoLocalization: {
      getLocales: () => [
        { languageTag: `${language}-CA`, languageCode: language, regionCode: 'CA' },
      ],
      getCalendars: () => [],
    },
    AppState: {
      initialAppState: 'active',
      getCurrentAppState: (done) => done({ app_state: state }),
    },
  };

  return {
    modules,
    opened,
    doOutside,
    emitLink,
    notifications,
    isConnected: () => isConnected,
    isAsking: (name) => question?.name === name,
    answer(isAllowed) {
      question.answer(isAllowed);
      question = undefined;
    },
    connect(isOn) {
      isConnected = isOn;
      onConnection?.({ isConnected });
    },
    /**
     * The phone changes from Wi-Fi to mobile while the app is in the background. Android may report the end of the
     * old network last: `onLost` in `NetworkModule.kt` of expo-network.
     */
    changeNetwork: () => doOutside(() => isPhoneOfApple || onConnection?.({ isConnected: false })),
    uninstall: (scheme) => void installed.delete(scheme),
    openLink: (url) => doOutside(() => emitLink(url)),
    tapNotification: (tapped) => doOutside(() => emit('push_with_deeplink', tapped)),
    /** Only Android has a back key. */
    goBack() {
      if (!isPhoneOfApple) emit('hardwareBackPress');
    },
    /** Changes the language in the phone's settings. */
    speak(chosen) {
      if (!isPhoneOfApple && !declared.includes('locale')) {
        complain('A new language starts the app again');
      }
      return doOutside(() => (language = chosen));
    },
  };
}
