// What a customer meets outside of the app's own views: permissions, links, the connection, the phone's
// language, and Android's back key.

/** `emit` sends an event to the script, and `link` has started the app. */
export function createSystem({ platform, link = null, emit }) {
  /** The permission that the system asks the customer for. */
  let question;
  let isConnected = true;
  let onConnection;
  let language = 'en';
  /** Addresses that the app has handed to the system. */
  const opened = [];

  const askPermission = (name) =>
    new Promise((answer) => {
      question = { name, answer };
    });

  const links = {
    getInitialURL: async () => link,
    canOpenURL: async () => true,
    openURL: async (address) => void opened.push(address),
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
    openLink: (url) => emit('url', { url }),
    /** Only Android has the key. */
    goBack() {
      if (platform === 'android') emit('hardwareBackPress');
    },
    /** In the phone's settings, while the app waits in the background. */
    speak(chosen) {
      emit('appStateDidChange', { app_state: 'background' });
      language = chosen;
      emit('appStateDidChange', { app_state: 'active' });
    },
  };
}
