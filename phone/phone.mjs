// A phone without its hardware: this file plays React Native's native side, and the local shop answers
// requests.
import { request } from 'node:http';
import process from 'node:process';

import { createClock } from './clock.mjs';
import { reduceEngine } from './engine.mjs';
import { createFingers } from './fingers.mjs';
import { createHands } from './hands.mjs';
import { createKeyboard } from './keyboard.mjs';
import { createNativeModules } from './nativeModules.mjs';
import { createPaymentProvider } from './paymentProvider.mjs';
import { createReports } from './reports.mjs';
import { createRequests } from './requests.mjs';
import { createScreenReader } from './screenReader.mjs';
import { createSystem } from './system.mjs';
import { createViews } from './views.mjs';
import { createWebPages } from './webPages.mjs';
import { startWorklets } from './worklets.mjs';

const { performance, URLSearchParams } = globalThis;

/** An object that native code and the script share, such as a video player. Videos end at once. */
class SharedObject {
  addListener(event, listener) {
    if (event === 'playToEnd') setTimeout(listener, 100);
    return { remove() {} };
  }
  release() {}
}

/**
 * Turns this process into a phone. `stored` has the values in its storage. `link` or `notification` is what
 * the customer has opened the app with. `names` come from `readNativeNames`. `shopName` selects a local shop
 * for this phone alone.
 */
export function createPhone({
  platform,
  names,
  stored,
  shop,
  shopName,
  link,
  notification,
  hasApplePay,
}) {
  const secured = {};
  const problems = new Set();
  const complain = (error) =>
    problems.add(
      String(error?.stack ?? error)
        .split('\n', 4)
        .join('\n')
        .slice(0, 1000),
    );

  /** The number of requests without an answer yet. */
  let unanswered = 0;

  const askShop = (address, { method, headers = {} } = {}, body = undefined) => {
    unanswered += 1;
    return new Promise((resolve, reject) => {
      // This header selects the phone's own local shop.
      const ownHeaders = { ...headers, 'korvel-shop': shopName };
      const options = { method, headers: ownHeaders, agent: false };
      const sent = request(shop + address, options, async (answer) => {
        let text = '';
        for await (const piece of answer.setEncoding('utf8')) text += piece;
        resolve({ text, status: answer.statusCode, headers: Object.entries(answer.headers) });
      });
      sent.on('error', reject).end(body);
    }).finally(() => (unanswered -= 1));
  };

  const control = (place, order) =>
    askShop(
      `/control/${place}`,
      { method: 'POST', headers: { 'content-type': 'application/json' } },
      JSON.stringify(order),
    );

  /** What the shop has stored about the logged-in customer. */
  async function readCustomer() {
    const email = JSON.parse(stored.customerEmail ?? 'null');
    if (!email) return undefined;
    const { text } = await askShop(`/control/customer?email=${email}`);
    return { ...JSON.parse(text), email };
  }

  reduceEngine();
  const clock = createClock();

  /** The phone freezes the app, whose connection dies. Time passes in the shop, too. */
  async function sleep(time) {
    clock.skip(time);
    requests.loseConnection();
    await control('clock', { now: Date.now() });
  }

  const callable = {};
  const emit = (name, event) => callable.RCTDeviceEventEmitter().emit(name, event);
  const screenReader = createScreenReader(platform);
  const natives = {};
  const sendToWorklets = startWorklets();
  const views = createViews(screenReader, sendToWorklets, natives);
  const fingers = createFingers({ views, sendToWorklets, emit, complain });
  const reports = createReports();
  const system = createSystem({
    platform,
    declared: names.declared,
    link,
    emit,
    clock,
    sleep,
    complain,
  });
  const webPages = createWebPages({ platform, views, callable, askShop, system });
  natives.RNCWebView = webPages;
  const keyboard = createKeyboard({ platform, views, emit });
  for (const input of keyboard.inputs) natives[input] = keyboard;
  const provider = createPaymentProvider({ platform, system, complain, hasApplePay });
  const requests = createRequests({ platform, emit, askShop, system, complain });
  const modules = createNativeModules({
    platform,
    names,
    stored,
    secured,
    notification,
    reports,
    notifications: system.notifications,
    renderer: views.renderer,
    ask: async (what, query) =>
      (await askShop(`/shell/${what}?${new URLSearchParams(query)}`)).text,
    emit,
    others: {
      ...system.modules,
      ...screenReader.modules,
      ...requests.modules,
      ...webPages.modules,
      ...provider.modules,
      ...fingers.modules,
      ExceptionsManager: { reportException: ({ message }) => complain(message) },
    },
  });
  // The globals that React Native, Hermes and Expo's modules add.
  Object.assign(globalThis, {
    RN$Bridgeless: true,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
    RN$registerCallableModule: (name, module) => (callable[name] = module),
    RN$LegacyInterop_UIManager_getConstants: () => ({ StatusBarView: {}, HapticView: {} }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeFabricUIManager: views.renderer,
    nativeModuleProxy: modules,
    nativeLoggingHook: (text, level) => level > 2 && complain(text),
    nativePerformanceNow: () => performance.now(),
    requestAnimationFrame: (callback) => setTimeout(() => callback(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    expo: {
      modules,
      SharedObject,
      SharedRef: SharedObject,
      EventEmitter: SharedObject,
      NativeModule: SharedObject,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  });

  const hands = createHands({
    platform,
    views,
    webPages,
    fingers,
    keyboard,
    screenReader,
    system,
    requests,
    provider,
    reports,
    control,
    readCustomer,
    countUnanswered: () => unanswered,
  });

  // From now on, uncaught errors are recorded. Earlier ones end this process.
  process.on('uncaughtException', complain);
  process.on('unhandledRejection', complain);

  return {
    problems,
    complain,
    views,
    hands,
    brokenConnections: requests.breaks,
    resetShop: () => control('reset', {}),
    /** Stores a customer's login on the phone, as an earlier start of the app would have done. */
    async logIn(email) {
      const { text } = await askShop(`/control/stored-login?email=${email}`);
      const stores = { keyValueStore: stored, secureStore: secured };
      // If this value is missing, the app assumes a new installation, and clears the secure store.
      stored.userToken = 'true';
      for (const [place, value] of Object.entries(JSON.parse(text))) {
        const [store, key] = place.split('/');
        stores[store][key] = JSON.stringify(value);
      }
    },
    /** Finds reports to third parties that contain personal data of the logged-in customer. */
    async findLeaks() {
      const customer = await readCustomer();
      return customer ? reports.findLeaks([customer, secured]) : [];
    },
    /** Runs a bundle's script, and starts the app that the script registers. */
    run(script) {
      script.runInThisContext();
      globalThis.RN$AppRegistry.runApplication('korvel', { rootTag: 1, fabric: true });
    },
  };
}
