// The parts of the phone outside the app's own views: permissions, links, the connection, the phone's
// language, and Android's back key.
import { readFileSync } from 'node:fs';

const [, declaredSchemes] = /LSApplicationQueriesSchemes: \[([^\]]*)/.exec(
  readFileSync('app.config.ts', 'utf8'),
);

/** `emit` sends an event to the script. `link` is the URL that has started the app. */
export function createSystem({ platform, link = null, emit }) {
  /** The permission dialog that is open. */
  let question;
  let isConnected = true;
  let onConnection;
  let language = 'en';
  /** The URLs that the app has asked the system to open. */
  const opened = [];

  const askPermission = (name) =>
    new Promise((answer) => {
      question = { name, answer };
    });

  /** Runs `act` while the app is in the background. */
  function doOutside(act) {
    emit('appStateDidChange', { app_state: 'background' });
    act();
    emit('appStateDidChange', { app_state: 'active' });
  }

  const links = {
    getInitialURL: async () => link,
    /** On iOS, the app has to declare each custom scheme, even its own. */
    canOpenURL: async (address) =>
      platform === 'android' ||
      address.startsWith('https:') ||
      declaredSchemes.includes(`'${address.split(':', 1)}'`),
    openURL: async (url) =>
      doOutside(() => {
        opened.push(url);
        if (url.startsWith('korvel:')) emit('url', { url });
      }),
  };

  const modules = {
    LinkingManager: links,
    IntentAndroid: links,
    RNPermissions: {
      check: async () => 'denied',
      request: async (name) => ((await askPermission(name)) ? 'granted' : 'blocked'),
    },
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
    AppState: { initialAppState: 'active' },
  };

  return {
    modules,
    opened,
    askPermission,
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
    openLink: (url) => doOutside(() => emit('url', { url })),
    tapNotification: (tapped) => doOutside(() => emit('push_with_deeplink', tapped)),
    /** Only Android has a back key. */
    goBack() {
      if (platform === 'android') emit('hardwareBackPress');
    },
    /** Changes the language in the phone's settings. */
    speak: (chosen) => doOutside(() => (language = chosen)),
  };
}
