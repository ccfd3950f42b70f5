// The native modules of a phone. A module or method exists if React Native, a linked library or the app's own
// shell provides it. Methods without an answer in this file return nothing.
import { appFolder } from './bundledFiles.mjs';

const { performance } = globalThis;

/** Methods with these names, separated by spaces. All of them return `answer`. */
const methods = (names, answer) =>
  Object.fromEntries(names.split(' ').map((name) => [name, async () => answer]));

function answersOfLibraries({ platform, stored, secured, renderer }) {
  const points = { width: 390, height: 844, scale: 3, fontScale: 1 };
  const pixels = { ...points, width: 1170, height: 2532 };
  const animations = {
    startAnimatingNode: (_id, _node, { toValue }, onEnd) =>
      setTimeout(onEnd, 100, { finished: true, value: toValue }),
  };
  return {
    PlatformConstants: { reactNativeVersion: {}, Version: 36, osVersion: '26.0' },
    DeviceInfo: {
      Dimensions:
        platform === 'ios'
          ? { window: points, screen: points }
          : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    },
    SourceCode: {
      scriptURL: platform === 'ios' ? `${appFolder}main.jsbundle` : 'assets://index.android.bundle',
    },
    NativePerformanceCxx: { now: () => performance.now() },
    NativeMicrotasksCxx: { queueMicrotask: (task) => void Promise.resolve().then(task) },
    NativeIdleCallbacksCxx: { requestIdleCallback: (task) => setTimeout(task, 1) },
    NativeDOMCxx: renderer,
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    RNCAsyncStorage: {
      multiGet: (keys, done) => {
        const pairs = keys.map((key) => [key, stored[key] ?? null]);
        done(null, pairs);
      },
      multiSet: (pairs, done) => done(null, Object.assign(stored, Object.fromEntries(pairs))),
      multiRemove(keys, done) {
        for (const key of keys) delete stored[key];
        done(null);
      },
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => secured[key] ?? null,
      setValueWithKeyAsync: async (value, key) => void (secured[key] = value),
      deleteValueWithKeyAsync: async (key) => void delete secured[key],
    },
    RNDeviceInfo: {
      appVersion: '3.0.0',
      systemVersion: '16',
      getUniqueIdSync: () => 'played-phone',
      getInstallerPackageNameSync: () => 'store',
      getApiLevelSync: () => 36,
      getIpAddress: async () => '0.0.0.0',
    },
    RNFBAppModule: {
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
      FIREBASE_RAW_JSON: '{}',
      ...methods('eventsNotifyReady eventsAddListener addListener'),
    },
    RNFBAnalyticsModule: methods('logEvent setUserId setUserProperty setUserProperties'),
    RNFBCrashlyticsModule: methods('log didCrashOnPreviousExecution', false),
    RNFBInstallationsModule: methods('getId', 'played-installation'),
    RNFBConfigModule: methods('fetchAndActivate', { result: true, constants: { values: {} } }),
    ExpoFontLoader: { getLoadedFonts: () => [] },
  };
}

function answersOfShell({ platform, notification = null, ask, emit, notifications }) {
  /** The answers that the native shell has fetched so far. */
  const held = {};
  const fetch = (what, query) => (held[what] = ask(what, query));
  const get = (what, query) => held[what] ?? fetch(what, query);
  const homePage = ['home-page', { country: 'CA', gender: 'women', language: 'en' }];
  const applePay = {
    ...methods('buildPaymentSummaryItems buildPaymentRequest confirmStripe'),
    paymentRequest: async () => JSON.stringify({ paymentMethodId: 'pm_played' }),
  };
  return {
    ...(platform === 'ios' && { StripeApplePayManager: applePay }),
    QuentaBridge: {
      getHomePage: () => get(...homePage),
      refreshHomePage: async () => emit('HomePageContent', await fetch(...homePage)),
      getBrowsingCountryCode: () => get('country'),
      getFeatureFlags: async () => JSON.parse(await get('flags')),
      ...methods('track updateIdentity getRedirection'),
    },
    MetadataModule: {
      ...methods('initialMetadata initialRawMetadata'),
      async updateMetadata(language, country) {
        const answers = ['brands', 'categories', 'facets'].map(async (what) =>
          JSON.parse(await ask(what, { language, country })),
        );
        const [brands, categories, facets] = await Promise.all(answers);
        emit('MetadataRefreshed', { brands, categories });
        emit('RawMetadataRefreshed', facets);
      },
    },
    PushNotificationBridge: {
      ...notifications,
      getInitialDeeplink: async () => notification,
    },
    AuthenticationBridge: methods('logout getSessionToken hasValidSession'),
    SplashModule: methods('hideSplash'),
    GooglePlacesBridge: methods('getPlacePredictions getPlaceDetails resetSession', []),
    NativeEventEmitter: {},
  };
}

/**
 * The object through which the running bundle finds its native modules. `names` come from `readNativeNames`;
 * `others` are modules that the phone itself implements.
 */
export function createNativeModules({ names, others, reports, ...phone }) {
  const shell = answersOfShell(phone);
  const libraries = { ...answersOfLibraries(phone), ...others };
  const linked = new Set(names.modules);
  const words = new Set(names.words);

  function create(name) {
    const known = shell[name] ?? (linked.has(name) ? (libraries[name] ?? {}) : undefined);
    if (!known) return null;
    const all = {
      then: undefined,
      getConstants: () => known,
      addListener: () => ({ remove() {} }),
      removeListeners() {},
      ...known,
    };
    const isUnanswered = (member) =>
      typeof member === 'string' && !(member in all) && !(name in shell) && words.has(member);
    const answerNothing = async (...values) =>
      void values.find((value) => typeof value === 'function')?.(false);
    const other = (member) => {
      if (/^[A-Z]/.test(member)) return class extends globalThis.expo.SharedObject {};
      return name.includes('FeatureFlags') ? () => {} : answerNothing;
    };
    return new Proxy(all, {
      get(_, member) {
        if (isUnanswered(member)) all[member] = other(member);
        const value = all[member];
        return typeof value === 'function' ? reports.watch(name, member, value) : value;
      },
    });
  }

  const created = {};
  return new Proxy(created, {
    get: (_, name) => (name in created ? created[name] : (created[name] = create(String(name)))),
  });
}
