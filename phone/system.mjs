// What a customer meets outside of the app's own views: alerts, permissions, links, the connection, the
// phone's language, and Android's back key.

/** `emit` sends an event to the script, and `link` has started the app. */
export function createSystem({ platform, link = null, emit }) {
  /** The question that stands over the app: its title, and what each answer does. */
  let question;
  let isConnected = true;
  let onConnection;
  let language = 'en';
  /** Addresses that the app has handed to the system. */
  const opened = [];

  const ask = (title, answers) => {
    question = { title, answers };
  };
  const askPermission = (name, [allowed, refused]) =>
    new Promise((answer) =>
      ask(name, { Allow: () => answer(allowed), Refuse: () => answer(refused) }),
    );

  const links = {
    getInitialURL: async () => link,
    canOpenURL: async () => true,
    openURL: async (address) => void opened.push(address),
  };

  const modules = {
    AlertManager: {
      alertWithArgs: ({ title, buttons }, choose) =>
        ask(
          title,
          Object.fromEntries(
            buttons.flatMap(Object.entries).map(([id, text]) => [text, () => choose(id)]),
          ),
        ),
    },
    DialogManagerAndroid: {
      ...{ buttonClicked: 'buttonClicked', dismissed: 'dismissed' },
      ...{ buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 },
      showAlert({ title, ...texts }, _onError, choose) {
        const names = ['buttonNeutral', 'buttonNegative', 'buttonPositive'];
        const shown = names.filter((name) => texts[name]);
        const press = (name) => () => choose('buttonClicked', modules.DialogManagerAndroid[name]);
        ask(title, Object.fromEntries(shown.map((name) => [texts[name], press(name)])));
      },
    },
    LinkingManager: links,
    IntentAndroid: links,
    RNPermissions: {
      check: async () => 'denied',
      request: (name) => askPermission(name, ['granted', 'blocked']),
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
    DeviceEventManager: {
      invokeDefaultBackPressHandler: () => void opened.push('the home screen'),
    },
  };

  return {
    modules,
    opened,
    askPermission,
    isConnected: () => isConnected,
    questionTitle: () => question?.title,
    /** Presses a button of the question. One that isn't there can't be pressed. */
    answer(text) {
      const { title, answers } = question;
      if (!answers[text]) throw new Error(`"${title}" has no "${text}"`);
      question = undefined;
      answers[text]();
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
